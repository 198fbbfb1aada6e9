import {View} from 'react-native';

import type {DrawingComponent, DrawingFile} from './types';

export type {DrawingComponent, DrawingProps} from './types';

/** In a browser the file's own markup is the drawing, so no library has to draw it. */
export const createDrawing = ({svg, color: ownColor, ...box}: DrawingFile): DrawingComponent => {
  const markup = {__html: svg};

  const Drawing: DrawingComponent = ({size, width = size ?? box.width, height = size ?? box.height, color, style}) => (
    <View aria-hidden style={[{width, height}, style]}>
      <div style={{display: 'contents', color: color ?? ownColor}} dangerouslySetInnerHTML={markup} />
    </View>
  );

  return Drawing;
};
