import {View} from 'react-native';
import {SvgXml} from 'react-native-svg';

import type {DrawingComponent, DrawingFile} from './types';

export type {DrawingComponent, DrawingProps} from './types';

export const createDrawing = ({svg, color: ownColor, ...box}: DrawingFile): DrawingComponent => {
  const Drawing: DrawingComponent = ({size, width = size ?? box.width, height = size ?? box.height, color, style}) => (
    <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants" style={[{width, height}, style]}>
      <SvgXml xml={svg} width="100%" height="100%" color={color ?? ownColor} />
    </View>
  );

  return Drawing;
};
