/*
 * Renders cart lines in a scroll area whose height depends on where the rows fall. Each row
 * reports its middle through `onLayout` and the scroll view reports its full content height. From
 * these the component picks a cut through a row, and shows the fade until the end is reached.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {type ComponentProps, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {isAtBottom} from '@/app/components/KeyboardAwareScreen/scrolling';
import {OrderItemRow} from '@/app/components/OrderItemRow';
import {Separator} from '@/app/components/Separator';
import {colors} from '@/app/styles';

type RowProps = ComponentProps<typeof OrderItemRow>;

interface Props extends Pick<RowProps, 'isShort'> {
  lines: readonly RowProps['item'][];
  maxHeight: number;
}

const FADE = [colors.transparentWhite, colors.white] as const;

/**
 * Cart lines in a dialog. They scroll on their own, so that the card's other content stays in view. A list that is too
 * long ends in the middle of a line, under a soft edge, to show that it goes on.
 */
export const DialogLines = ({lines, maxHeight, isShort}: Props) => {
  // Indexed like `lines`. Rows may report in any order: a gap is either skipped by `filter` or
  // fails its comparison as undefined.
  const [middles, setMiddles] = useState<readonly number[]>([]);
  // The height of the whole content, not of the visible part, so limiting the view does not alter
  // it.
  const [height, setHeight] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const isLong = height > maxHeight;
  // The lowest row middle that still fits, leaving out the first row. With `maxHeight` 200 and
  // four rows of 60, the middles are 30, 90, 150 and 210, so the list of 240 is cut at 150. If
  // none fits, `Math.max()` gives -Infinity, and the `cut > 0` test falls back to `maxHeight`.
  const cut = Math.max(...middles.slice(1).filter(middle => middle <= maxHeight));

  return (
    <View style={styles.list}>
      <ScrollView
        alwaysBounceVertical={false}
        nestedScrollEnabled
        onContentSizeChange={(_width, contentHeight) => setHeight(contentHeight)}
        onScroll={({nativeEvent}) => setAtEnd(isAtBottom(nativeEvent, 1))}
        scrollEventThrottle={16}
        style={{maxHeight: isLong && cut > 0 ? cut : maxHeight}}
        tabIndex={0}
      >
        {lines.map((line, index) => (
          <View
            key={index}
            onLayout={({nativeEvent: {layout}}) =>
              setMiddles(known => Object.assign([...known], {[index]: layout.y + layout.height / 2}))
            }
          >
            {index > 0 && <Separator style={styles.separator} />}
            <OrderItemRow isShort={isShort} item={line} />
          </View>
        ))}
      </ScrollView>
      {isLong && !isAtEnd && <LinearGradient colors={FADE} pointerEvents="none" style={styles.edge} />}
    </View>
  );
};

/**
 * The edge lies over the last 16 points of the list; `pointerEvents` "none" lets touches through
 * to the rows below it.
 */
const styles = StyleSheet.create({
  list: {alignSelf: 'stretch', flexShrink: 1},
  separator: {width: '80%', alignSelf: 'center'},
  edge: {position: 'absolute', right: 0, bottom: 0, left: 0, height: 16},
});
