import {ComponentType} from 'react';
import {StyleProp, ViewStyle} from 'react-native';

/** What a file of `assets/drawings` becomes when a module imports it. */
export interface DrawingFile {
  svg: string;
  width: number;
  height: number;
  color?: string;
}

export interface DrawingProps {
  /** Width and height of the square that the drawing is fitted into; its own measures when nothing is given. */
  size?: number;
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  /** Colours what the file draws in `currentColor`. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export type DrawingComponent = ComponentType<DrawingProps>;
