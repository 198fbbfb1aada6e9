import {Fragment, type ReactNode, type Ref, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';

export interface BatchedListProps extends Pick<ScrollViewProps, 'contentContainerStyle' | 'refreshControl'> {
  ref?: Ref<ScrollView>;
}

interface Props<Item> extends BatchedListProps {
  header: ReactNode;
  items: readonly Item[];
  /** How many items fill the first screen. */
  initialCount: number;
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item) => ReactNode;
}

const BATCH_SIZE = 3;

/** Another batch renders while the last item is less than this many screens away. */
const SCREENS_AHEAD = 1.5;

const SCROLL_THROTTLE_MS = 50;

/**
 * Renders its items in batches as the customer nears them, and keeps them mounted: scrolling back shows no gaps and no
 * image placeholders.
 */
export const BatchedList = <Item,>({header, items, initialCount, keyExtractor, renderItem, ...props}: Props<Item>) => {
  const [count, setCount] = useState(initialCount);
  const measures = useRef({offset: 0, viewport: 0, content: 0});

  // A hidden list keeps only its first screen, so that it shows again at once.
  useLayoutEffect(() => () => setCount(initialCount), [initialCount]);

  const measure = (changed: Partial<typeof measures.current>) => {
    const {offset, viewport, content} = Object.assign(measures.current, changed);
    const isNearEnd = content > 0 && content - offset - viewport < viewport * SCREENS_AHEAD;
    if (isNearEnd && count < items.length) setCount(count + BATCH_SIZE);
  };

  return (
    <ScrollView
      {...props}
      scrollEventThrottle={SCROLL_THROTTLE_MS}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={(_width, content) => measure({content})}
      onLayout={({nativeEvent}) => measure({viewport: nativeEvent.layout.height})}
      onScroll={({nativeEvent}) => measure({offset: nativeEvent.contentOffset.y})}
    >
      {header}
      {items.slice(0, count).map(item => (
        <Fragment key={keyExtractor(item)}>{renderItem(item)}</Fragment>
      ))}
    </ScrollView>
  );
};
