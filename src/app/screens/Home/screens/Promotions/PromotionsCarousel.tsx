import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useWindowWidth} from '@/app/useWindowWidth';
import {snapInset} from '@/platform/scrollSnap';
import type {Promotion} from '@/store/offer/types';
import {offerTypes} from '@/utils/products';

import {Pagination} from './Pagination';
import {type PromotionActions, PromotionCard} from './PromotionCard';
import {ITEM_WIDTH} from './layout';
import {useMenuAnalytics} from './useMenuAnalytics';

/** Browsers don't report the end of a scroll, so a pause this long counts as one. */
const REST_MS = 100;

interface Props extends PromotionActions {
  promotions: Promotion[];
}

/** One card for each promotion, snapping to the centre. */
export const PromotionsCarousel = ({promotions, ...actions}: Props) => {
  const slider = useRef<ScrollView>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [restsAt, setRestsAt] = useState(0);
  const isReducedMotion = useReducedMotion();
  const inset = (useWindowWidth() - ITEM_WIDTH) / 2;
  const {activeItemEvent} = useMenuAnalytics();

  // Another store may have fewer promotions.
  const position = Math.max(0, Math.min(restsAt, promotions.length - 1));
  const centred = promotions[position];
  const isEmpty = !centred;

  const report = useEffectEvent(() => {
    if (!centred) return;
    activeItemEvent({position, name: centred.name, offerType: centred.offerType, itemType: offerTypes.PROMOTION});
  });
  useEffect(() => report(), [position, isEmpty]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / ITEM_WIDTH);
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => setRestsAt(index), REST_MS);
  };

  const snapTo = (index: number) => {
    setRestsAt(index);
    slider.current?.scrollTo({x: index * ITEM_WIDTH, animated: !isReducedMotion});
  };

  return (
    <View style={styles.screen}>
      <ScrollView
        ref={slider}
        contentContainerStyle={[styles.cards, {paddingHorizontal: inset}]}
        decelerationRate="fast"
        horizontal
        pagingEnabled
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        snapToInterval={ITEM_WIDTH}
        style={snapInset(inset)}
        onScroll={handleScroll}
      >
        {promotions.map((item, index) => (
          <PromotionCard key={item.id} {...actions} isFocused={index === position} item={item} position={index} />
        ))}
      </ScrollView>
      <Pagination position={position} promotions={promotions} onPress={snapTo} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  cards: {alignItems: 'center'},
});
