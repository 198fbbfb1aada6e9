import type {ViewStyle} from 'react-native';

/** Phones snap by `snapToInterval` or `snapToOffsets`, which count from the content's start and so include its padding. */
export const snapInset = (_inset: number): ViewStyle => ({});
