export const timers = {
  /** The grace period between the confirmation and the request that creates the order, in milliseconds. */
  orderGeneration: 9000,
  /** How long after the customer's last press the order may still go out, in milliseconds. A slow network takes less. */
  lateness: 300_000,
  /** The same for whoever has already sent the money. */
  paidLateness: 3_600_000,
  /** How long the undo button works, in milliseconds. */
  disableButton: 7000,
  /** The speed of the loader that shows meanwhile; 1 is normal. */
  spinnerSpeed: 0.7,
} as const;
