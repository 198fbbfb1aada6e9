/** The system leaves covered screens out by itself, and reads a new one out. */
export const useScreenFocus = (_isShown: boolean) => undefined;
