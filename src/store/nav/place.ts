import type {NavigatorState} from './model';

/** Tells the screen that the customer is on from every other, also from a later one of the same name. */
export const getPlace = ({routes, index}: NavigatorState): string => {
  const {key, state} = routes[index]!;
  return state ? getPlace(state) : key;
};
