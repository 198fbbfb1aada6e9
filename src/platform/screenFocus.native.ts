/** The system already hides covered screens from screen readers and announces new ones. */
export const useScreenFocus = (_isShown: boolean) => undefined;

export const useLostFocus = (_content?: unknown) => undefined;
