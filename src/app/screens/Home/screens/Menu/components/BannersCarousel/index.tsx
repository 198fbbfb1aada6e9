import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useWindowWidth} from '@/app/useWindowWidth';
import type {Banner} from '@/store/menu/types';

import {LIST_DESACELERATION} from '../../layout';

import {BannerPlace, BannerSlide} from './BannerSlide';

const DEFAULT_DURATION_S = 5;

interface Props {
  data: Banner[];
  onBannerPress: (banner: Banner) => void;
}

/**
 * One banner per page, each shown for its own duration. It rests while another screen covers the menu, and without banners
 * it keeps their place free.
 */
export const BannersCarousel = ({data, onBannerPress}: Props) => {
  const pager = useRef<ScrollView>(null);
  const [scrolledTo, setScrolledTo] = useState(0);
  const [furthest, setFurthest] = useState(0);
  const isFocused = useIsFocused();
  const isReducedMotion = useReducedMotion();
  const width = useWindowWidth();

  const currentIndex = Math.max(0, Math.min(scrolledTo, data.length - 1));
  if (currentIndex > furthest) setFurthest(currentIndex);

  useEffect(() => {
    if (!isFocused || data.length < 2) return undefined;
    const {duration} = data[currentIndex]!;
    // The scroll events that follow set the index, which restarts the timer.
    const timer = setInterval(
      () => pager.current?.scrollTo({x: ((currentIndex + 1) % data.length) * width, animated: !isReducedMotion}),
      1000 * (duration && duration > 0 ? duration : DEFAULT_DURATION_S),
    );
    return () => clearInterval(timer);
  }, [currentIndex, data, isFocused, isReducedMotion, width]);

  // The offset stays when a foldable phone opens, and would show two halves.
  const realign = useEffectEvent(() => pager.current?.scrollTo({x: currentIndex * width, animated: false}));
  useEffect(() => realign(), [width]);

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolledTo(Math.round(nativeEvent.contentOffset.x / width));

  return (
    <ScrollView
      ref={pager}
      decelerationRate={LIST_DESACELERATION}
      horizontal
      // Browsers know only this; phones prefer `snapToInterval`.
      pagingEnabled
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToAlignment="center"
      snapToInterval={width}
      testID="banners"
      onScroll={handleScroll}
    >
      {data.length === 0 && <BannerPlace />}
      {data.map((banner, index) => (
        <BannerSlide
          key={banner.id}
          isActive={isFocused && index === currentIndex}
          isLoaded={index <= furthest + 1}
          item={banner}
          onBannerPress={onBannerPress}
        />
      ))}
    </ScrollView>
  );
};
