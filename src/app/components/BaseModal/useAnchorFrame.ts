import {type RefObject, useRef, useState} from 'react';
import type {LayoutRectangle, View} from 'react-native';

export interface AnchorFrame extends LayoutRectangle {
  /** In the window. */
  layer: LayoutRectangle;
}

/** Where an element lies within a modal's view that takes `layer` as its ref and `measure` as its `onLayout`. */
export const useAnchorFrame = (anchor: RefObject<View | null>) => {
  const layer = useRef<View>(null);
  const [frame, setFrame] = useState<AnchorFrame>();

  // The layer may be offset from the window's corner.
  const measure = () =>
    layer.current?.measureInWindow((layerX, layerY, layerWidth, layerHeight) =>
      anchor.current?.measureInWindow((x, y, width, height) =>
        setFrame({
          x: x - layerX,
          y: y - layerY,
          width,
          height,
          layer: {x: layerX, y: layerY, width: layerWidth, height: layerHeight},
        }),
      ),
    );

  return {layer, measure, frame};
};
