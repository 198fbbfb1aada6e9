import type {PixieParameters} from './pixie.types';
import {report} from './report';

/** Browsers don't have the marketing SDK. */
export const pixieInitialize = (): unknown => undefined;

export const pixieFireEvent = (name: string, parameters: PixieParameters | null = null): void =>
  report('pixie', name, parameters);
