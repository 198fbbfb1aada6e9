import {useEffect, useState} from 'react';
import {Animated, Platform, StyleSheet, View} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useWindowWidth} from '@/app/useWindowWidth';
import type {Order} from '@/store/order/types';

import {ActiveOrderDetail} from './ActiveOrderDetail';
import {OrdersTabBar} from './OrdersTabBar';

interface Props {
  orders: Order[];
  activeIndex: number;
  onTabPress: (index: number) => void;
}

const SLIDE_MS = 250;

/** The pages stand side by side and stay mounted, so each keeps its scroll position and its tracking page. */
export const ChileActiveOrdersView = ({orders, activeIndex, onTabPress}: Props) => {
  const width = useWindowWidth();
  const offset = -activeIndex * width;
  const [translateX] = useState(() => new Animated.Value(offset));
  const duration = useReducedMotion() ? 0 : SLIDE_MS;

  useEffect(() => {
    const slide = Animated.timing(translateX, {toValue: offset, duration, useNativeDriver: Platform.OS !== 'web'});
    slide.start();
    return () => slide.stop();
  }, [translateX, offset, duration]);

  return (
    <View style={styles.screen}>
      <OrdersTabBar activeIndex={activeIndex} tabs={orders} onTabPress={onTabPress} />
      <Animated.View style={[styles.pages, {width: orders.length * width, transform: [{translateX}]}]}>
        {orders.map((order, index) => {
          const isHidden = index !== activeIndex;
          return (
            // In a browser, `inert` keeps the keyboard's focus off the pages that are out of sight.
            <View key={order.id} aria-hidden={isHidden} style={{width}} {...{inert: isHidden}}>
              <ActiveOrderDetail order={order} />
            </View>
          );
        })}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, overflow: 'hidden'},
  pages: {flex: 1, flexDirection: 'row'},
});
