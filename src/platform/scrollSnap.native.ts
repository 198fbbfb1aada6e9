import type {ViewStyle} from 'react-native';

/** Phones snap by `snapToInterval`, which counts from the content's start and so includes its padding. */
export const snapInset = (_inset: number): ViewStyle => ({});
