/** A phone has no such key. */
export const useEscapeKey = (_onPress: () => void) => {};
