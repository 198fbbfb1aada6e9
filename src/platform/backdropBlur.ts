import type {ViewStyle} from 'react-native';

/** The style of a layer that blurs what lies behind it. */
export const backdropBlur = (strength: number) => ({backdropFilter: `blur(${strength}px)`}) as ViewStyle;
