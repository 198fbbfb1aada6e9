import type {ViewStyle} from 'react-native';

/** The style of a paged scroll view whose pages rest this far from its left edge. Browsers ignore `snapToInterval`. */
export const snapInset = (inset: number) => ({scrollPaddingLeft: inset}) as ViewStyle;
