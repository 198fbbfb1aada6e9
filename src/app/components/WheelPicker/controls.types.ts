/** The height of an option, in points. */
export const ROW_HEIGHT = 44;

export interface Wheel {
  options: readonly string[];
  index: number;
  /** Turns the wheel to an option, or as far towards it as it goes. */
  turnTo: (index: number) => void;
}

/** The props that make a wheel work with a platform's input devices and screen reader. */
export interface WheelControls {
  wheelProps: object;
  scrollProps: object;
  getRowProps: (index: number) => object;
}
