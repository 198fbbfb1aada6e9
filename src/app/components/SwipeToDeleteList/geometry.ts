export const WIDTH_DELETE_BUTTON = 70;
export const SLIDE_MS = 250;

/** Less than this is a press with an unsteady hand. */
export const PAN_START = 10;

/** The row moves this many times less than the finger. */
const FRICTION = 2;
/** A row released further than this from where it rested moves on to the other end. */
const THRESHOLD = 40;

/** The row's offset while it is dragged: to the left, as far as the button is wide. */
export const follow = (rest: number, distance: number) => {
  'worklet';
  return Math.min(0, Math.max(-WIDTH_DELETE_BUTTON, rest + distance / FRICTION));
};

/** The offset at which a released row comes to rest. */
export const settle = (rest: number, distance: number) => {
  'worklet';
  const isOtherEnd = Math.abs(follow(rest, distance) - rest) > THRESHOLD;
  return isOtherEnd ? -WIDTH_DELETE_BUTTON - rest : rest;
};
