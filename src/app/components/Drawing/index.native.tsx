import {useMemo} from 'react';
import {View} from 'react-native';
import {type JsxAST, parse, SvgAst} from 'react-native-svg';

import type {DrawingComponent, DrawingFile} from './types';

export type {DrawingComponent, DrawingProps} from './types';

export const createDrawing = ({svg, color: ownColor, ...box}: DrawingFile): DrawingComponent => {
  // Parsed when it first shows, and once for all of its places: each card of the menu has a few drawings.
  let parsed: JsxAST | null | undefined;

  const Drawing: DrawingComponent = ({
    size,
    width = size ?? box.width,
    height = size ?? box.height,
    color = ownColor,
    style,
  }) => {
    // Only another colour re-renders its many shapes.
    const shapes = useMemo(() => {
      parsed ??= parse(svg);
      return <SvgAst ast={parsed} override={{width: '100%', height: '100%', color}} />;
    }, [color]);
    return (
      <View
        accessibilityElementsHidden
        importantForAccessibility="no-hide-descendants"
        style={[{width, height}, style]}
      >
        {shapes}
      </View>
    );
  };

  return Drawing;
};
