/** Browsers don't tell whether a keyboard is open. */
export const closeKeyboard = (): boolean => false;
