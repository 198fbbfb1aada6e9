import type {RootState} from '../types';

/** The points that the cart earns. */
export const pointsSelector = ({cart, settings}: RootState): number =>
  Math.floor(cart.prices.total * (settings.orderSettings.pointsConvertFactor ?? 0));
