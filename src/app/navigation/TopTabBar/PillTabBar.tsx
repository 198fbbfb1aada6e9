import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {SlidingHighlight} from '@/app/components/SlidingHighlight';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors} from '@/app/styles';
import {useWindowWidth} from '@/app/useWindowWidth';

import {useTopTabs} from './useTopTabs';

const TAB_BAR_OPTIONS = {activeColor: colors.basil500, inactiveColor: colors.grey300, highlightColor: colors.white};
const TAB_BAR_MARGIN = 32;
const TAB_BAR_INNER_MARGIN = 4;
const TAB_BAR_BORDER_RADIUS = 50;
const TAB_BAR_HEIGHT = 48;
const SLIDE_MS = 200;

export const PillTabBar = () => {
  const {tabs, index, prevIndex} = useTopTabs();
  const [place, setPlace] = useState(prevIndex);
  const tabWidth = (useWindowWidth() - TAB_BAR_MARGIN) / tabs.length;
  const duration = useReducedMotion() ? 0 : SLIDE_MS;

  useEffect(() => {
    // The bar may open at another tab than the previous one. Painted there first, the highlight slides from it.
    const frame = requestAnimationFrame(() => setPlace(index));
    return () => cancelAnimationFrame(frame);
  }, [index]);

  const pill = {width: tabWidth - 2 * TAB_BAR_INNER_MARGIN};
  return (
    <View style={styles.bar}>
      <View accessibilityRole="tablist" style={styles.track}>
        <SlidingHighlight {...pill} duration={duration} style={[styles.pill, styles.highlight]} x={place * tabWidth} />
        {tabs.map(({name, label, isActive, onPress}) => (
          <Touchable
            key={name}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={onPress}
            style={[styles.pill, pill]}
          >
            <Text
              style={{color: isActive ? TAB_BAR_OPTIONS.activeColor : TAB_BAR_OPTIONS.inactiveColor}}
              textProps={{numberOfLines: 1}}
              xsLabel
            >
              {label}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {padding: TAB_BAR_MARGIN / 2, backgroundColor: colors.white},
  track: {
    flexDirection: 'row',
    height: TAB_BAR_HEIGHT,
    borderRadius: TAB_BAR_BORDER_RADIUS,
    backgroundColor: colors.grey50,
  },
  pill: {
    height: TAB_BAR_HEIGHT - 2 * TAB_BAR_INNER_MARGIN,
    margin: TAB_BAR_INNER_MARGIN,
    borderRadius: TAB_BAR_BORDER_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  highlight: {position: 'absolute', left: 0, top: 0, backgroundColor: TAB_BAR_OPTIONS.highlightColor},
});
