import {report} from './report';

type Parameters = Record<string, unknown>;

export const logEvent = (name: string, parameters: Parameters = {}): void => report('firebase', name, parameters);

export const setUserProperty = (name: string, value: string): void =>
  report('firebase', 'user_property', {[name]: value});

/** Reports a purchase to Facebook. */
export const logPurchase = (amount: number, currency: string, parameters: Parameters): void =>
  report('facebook', 'purchase', {...parameters, amount, currency});
