import {memo, useCallback, useEffect, useRef, useState} from 'react';
import {type LayoutRectangle, ScrollView, StyleSheet, View} from 'react-native';

import {SlidingHighlight} from '@/app/components/SlidingHighlight';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors, spacingTokens} from '@/app/styles';
import type {MenuSection} from '@/store/menu/types';

import {PRODUCT_HEADER_HEIGHT} from '../layout';

const ANIMATION_DURATION_DEFAULT = 200;
const SCROLL_OFFSET_X = 3;
const INDICATOR_HEIGHT = 35;
const MARGIN = spacingTokens.SPACING_XS;

interface ButtonProps {
  item: MenuSection;
  isActive: boolean;
  onLayout: (identifier: string, layout: LayoutRectangle) => void;
  onPressChangeSection: (identifier: string) => void;
}

const SectionTabButton = memo(function SectionTabButton({item, isActive, onLayout, onPressChangeSection}: ButtonProps) {
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      style={styles.tab}
      onLayout={({nativeEvent}) => onLayout(item.identifier, nativeEvent.layout)}
      onPress={() => onPressChangeSection(item.identifier)}
    >
      <Text sHeading basil500>
        {item.title}
      </Text>
    </Touchable>
  );
});

interface Props {
  sections: MenuSection[];
  activeSection: string;
  scrollToSection: (identifier: string) => void;
}

const TabRow = ({sections, activeSection, scrollToSection}: Props) => {
  const tabBar = useRef<ScrollView>(null);
  const layouts = useRef(new Map<string, LayoutRectangle>());
  const marked = useRef(activeSection);
  const [indicator, setIndicator] = useState({x: 0, width: 0, duration: 0});
  const isReducedMotion = useReducedMotion();

  const moveIndicator = useCallback((identifier: string, duration = 0) => {
    marked.current = identifier;
    const layout = layouts.current.get(identifier);
    if (!layout?.width) return;
    setIndicator({x: layout.x, width: layout.width, duration});
    tabBar.current?.scrollTo({x: layout.x - MARGIN - SCROLL_OFFSET_X, animated: duration > 0});
  }, []);

  const handleLayout = useCallback(
    (identifier: string, layout: LayoutRectangle) => {
      layouts.current.set(identifier, layout);
      if (identifier === marked.current) moveIndicator(identifier);
    },
    [moveIndicator],
  );

  const handlePress = useCallback(
    (identifier: string) => {
      scrollToSection(identifier);
      moveIndicator(identifier);
    },
    [moveIndicator, scrollToSection],
  );

  useEffect(() => {
    if (activeSection !== marked.current)
      moveIndicator(activeSection, isReducedMotion ? 0 : ANIMATION_DURATION_DEFAULT);
  }, [activeSection, isReducedMotion, moveIndicator]);

  return (
    <ScrollView ref={tabBar} bounces={false} horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
      <View aria-label={accessibleNames.sections} role="tablist" style={styles.row}>
        <SlidingHighlight {...indicator} style={styles.indicator} />
        {sections.map(section => (
          <SectionTabButton
            key={section.identifier}
            isActive={section.identifier === activeSection}
            item={section}
            onLayout={handleLayout}
            onPressChangeSection={handlePress}
          />
        ))}
      </View>
    </ScrollView>
  );
};

/** One tab per section, with a pill behind the active one. */
export const SectionTabs = (props: Props) => (
  // A browser reports a tab's new size but not its new position, so other tabs are measured from scratch.
  <TabRow key={props.sections.map(({identifier}) => identifier).join()} {...props} />
);

const styles = StyleSheet.create({
  bar: {flexGrow: 0, flexShrink: 0, height: PRODUCT_HEADER_HEIGHT},
  row: {flexDirection: 'row', paddingHorizontal: MARGIN},
  tab: {height: PRODUCT_HEADER_HEIGHT, justifyContent: 'center', paddingHorizontal: spacingTokens.SPACING_MD},
  indicator: {
    position: 'absolute',
    left: 0,
    top: (PRODUCT_HEADER_HEIGHT - INDICATOR_HEIGHT) / 2,
    height: INDICATOR_HEIGHT,
    borderRadius: INDICATOR_HEIGHT / 2,
    backgroundColor: colors.pepperoncini500,
  },
});
