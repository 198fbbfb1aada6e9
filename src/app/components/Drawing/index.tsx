import {View} from 'react-native';

import type {DrawingComponent, DrawingFile} from './types';

export type {DrawingComponent, DrawingProps} from './types';

/** A browser renders the file's SVG markup directly, so no library is needed. */
export const createDrawing = ({svg, color: ownColor, ...box}: DrawingFile): DrawingComponent => {
  const markup = {__html: svg};

  const Drawing: DrawingComponent = ({size, width = size ?? box.width, height = size ?? box.height, color, style}) => (
    <View aria-hidden style={[{width, height}, style]}>
      <div style={{display: 'contents', color: color ?? ownColor}} dangerouslySetInnerHTML={markup} />
    </View>
  );

  return Drawing;
};
