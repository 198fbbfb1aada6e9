import type {ViewStyle} from 'react-native';

/** Phones have no such style, so there the layer only dims. */
export const backdropBlur = (_strength: number): ViewStyle => ({});
