import {useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, OPACITIES, spacingTokens} from '@/app/styles';
import type {Order} from '@/store/order/types';

import {strings} from '../../texts';

interface Props {
  tabs: Pick<Order, 'id'>[];
  activeIndex: number;
  onTabPress: (index: number) => void;
}

const TAB_BAR_OPTIONS = {
  activeTintColor: colors.grey500,
  inactiveTintColor: colors.grey200,
  indicatorColor: colors.success500,
};
const LINE_HEIGHT = 2;
/** How much of the previous tab stays in view. */
const SCROLL_MARGIN = 50;

export const OrdersTabBar = ({tabs, activeIndex, onTabPress}: Props) => {
  const row = useRef<ScrollView>(null);
  // A browser reports a new size but not a new position, so positions are added up from the widths.
  const widths = useRef(new Map<number, number>());

  const reveal = (index: number) => {
    const left = tabs.slice(0, index).reduce((sum, {id}) => sum + (widths.current.get(id) ?? 0), 0);
    row.current?.scrollTo({x: Math.max(left - SCROLL_MARGIN, 0), animated: true});
  };

  return (
    <View aria-label={accessibleNames.orders} role="tablist" style={styles.bar}>
      <View style={[styles.line, styles.separator]} />
      <ScrollView
        horizontal
        bounces={false}
        contentContainerStyle={styles.row}
        ref={row}
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map(({id}, index) => {
          const isActive = index === activeIndex;
          return (
            <Touchable
              key={id}
              accessibilityRole="tab"
              activeOpacity={OPACITIES.DEFAULT}
              aria-selected={isActive}
              style={styles.tab}
              onLayout={({nativeEvent}) => {
                widths.current.set(id, nativeEvent.layout.width);
                if (isActive) reveal(index);
              }}
              onPress={() => {
                onTabPress(index);
                reveal(index);
              }}
            >
              <Text xsLabel style={isActive ? styles.activeLabel : styles.label}>
                {strings.ORDER_NUMBER(id)}
              </Text>
              {isActive && <View style={[styles.line, styles.indicator]} />}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
};

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {marginHorizontal: SPACING_MD},
  row: {flexGrow: 1, justifyContent: 'center'},
  tab: {height: MIN_TOUCH_SIZE, justifyContent: 'center', paddingHorizontal: SPACING_MD},
  label: {color: TAB_BAR_OPTIONS.inactiveTintColor},
  activeLabel: {color: TAB_BAR_OPTIONS.activeTintColor},
  line: {position: 'absolute', right: 0, bottom: 0, left: 0, height: LINE_HEIGHT},
  separator: {backgroundColor: colors.grey50},
  indicator: {backgroundColor: TAB_BAR_OPTIONS.indicatorColor},
});
