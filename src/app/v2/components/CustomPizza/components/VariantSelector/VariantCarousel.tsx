import {useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';

import {type EnabledItem, isItemDisabled} from '@/app/components/CustomCheckboxList/selection';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import {useStableCallback} from '@/app/useStableCallback';
import {WINDOW_WIDTH} from '@/config/device';
import LeftArrow from '@drawings/ic_left_arrow.svg';
import RightArrow from '@drawings/ic_right_arrow.svg';

import {VariantItem} from './VariantItem';
import {getPriceLine, getVariantTitle, type Variant} from './variants';

/** The row's indent, where the arrows stand when there are any. */
export const GUTTER = WINDOW_WIDTH / 10;

const BTN_LEFT = 'left';
const BTN_RIGHT = 'right';
type Direction = typeof BTN_LEFT | typeof BTN_RIGHT;

const arrows = {
  [BTN_LEFT]: {Icon: LeftArrow, name: accessibleNames.previousOptions},
  [BTN_RIGHT]: {Icon: RightArrow, name: accessibleNames.nextOptions},
};

interface ArrowProps {
  direction: Direction;
  active: Direction;
  onPress: (direction: Direction) => void;
}

const Arrow = ({direction, active, onPress}: ArrowProps) => {
  const {Icon, name} = arrows[direction];
  const isActive = direction === active;
  return (
    <Touchable accessibilityLabel={name} disabled={!isActive} onPress={() => onPress(direction)} style={styles.gutter}>
      <Icon color={isActive ? colors.oceanGreen : colors.alto} size={13} />
    </Touchable>
  );
};

export interface CarouselProps<Item> {
  variants: readonly Item[];
  selectedVariantIndex: number;
  /** The keys of sizes or crusts, or ingredients. Without a list everything is enabled. */
  enabledVariants?: readonly EnabledItem[];
  onSelectVariant: (item: Item) => void;
}

/** A row of capsules, with an arrow at each end when it is wider than the window. */
export const VariantCarousel = <Item extends Variant>({
  variants,
  selectedVariantIndex,
  enabledVariants,
  onSelectVariant,
}: CarouselProps<Item>) => {
  const row = useRef<ScrollView>(null);
  const [hasArrows, setHasArrows] = useState(false);
  const [activeArrow, setActiveArrow] = useState<Direction>(BTN_RIGHT);

  const select = useStableCallback((index: number) => {
    const item = variants[index];
    if (item && index !== selectedVariantIndex) onSelectVariant(item);
  });

  const followScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    // Widths are fractions of a point, so the row may stop just short of its end.
    const isAtEnd = contentSize.width - layoutMeasurement.width - contentOffset.x < 1;
    setActiveArrow(isAtEnd ? BTN_LEFT : BTN_RIGHT);
  };

  const scroll = (direction: Direction) => {
    if (direction === BTN_LEFT) row.current?.scrollTo({x: 0});
    else row.current?.scrollToEnd();
    setActiveArrow(direction === BTN_LEFT ? BTN_RIGHT : BTN_LEFT);
  };

  if (!variants.length) return null;
  return (
    <View style={styles.carousel}>
      {hasArrows ? (
        <Arrow active={activeArrow} direction={BTN_LEFT} onPress={scroll} />
      ) : (
        <View style={styles.gutter} />
      )}
      <ScrollView
        bounces={false}
        horizontal
        onContentSizeChange={width => setHasArrows(width > WINDOW_WIDTH)}
        onScroll={followScroll}
        ref={row}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
      >
        {variants.map((item, index) => (
          <VariantItem
            disabled={Boolean(item.disabled || (enabledVariants && isItemDisabled(enabledVariants, item)))}
            index={index}
            isSelected={index === selectedVariantIndex}
            key={item.option ?? item.id}
            onSelect={select}
            priceLine={getPriceLine(item)}
            title={getVariantTitle(item)}
          />
        ))}
      </ScrollView>
      {hasArrows && <Arrow active={activeArrow} direction={BTN_RIGHT} onPress={scroll} />}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: {flexDirection: 'row', height: 45},
  gutter: {alignItems: 'center', justifyContent: 'center', width: GUTTER},
});
