/** The navigation library hides covered screens from screen readers. A shown one says its name: see `Announcement`. */
export const useScreenFocus = (_isShown: boolean) => undefined;

export const useLostFocus = (_content?: unknown) => undefined;
