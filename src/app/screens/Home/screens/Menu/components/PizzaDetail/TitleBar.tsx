import {memo} from 'react';
import {Animated, StyleSheet} from 'react-native';

import {PRODUCT_IMAGE_HEIGHT} from '@/app/components/ProductImage';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {DetailCloseButton} from '../ProductDetail/DetailCloseButton';

export const TITLE_BAR_HEIGHT = 60;

const SHOWN_AT = PRODUCT_IMAGE_HEIGHT - TITLE_BAR_HEIGHT;
const FADE_IN = {inputRange: [SHOWN_AT - 40, SHOWN_AT], outputRange: [0, 1], extrapolate: 'clamp' as const};

const titleProps = {numberOfLines: 1};

/** The close button. As the image scrolls away, the name appears beside it on a bar, so that it covers no price. */
export const TitleBar = memo(function TitleBar({title, scrollY}: {title?: string; scrollY: Animated.Value}) {
  return (
    <>
      <Animated.View aria-hidden style={[styles.bar, {opacity: scrollY.interpolate(FADE_IN)}]}>
        <Text sHeading textProps={titleProps}>
          {title}
        </Text>
      </Animated.View>
      <DetailCloseButton />
    </>
  );
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    zIndex: 1,
    height: TITLE_BAR_HEIGHT,
    justifyContent: 'center',
    paddingTop: 4,
    paddingRight: 64,
    paddingLeft: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey50,
    backgroundColor: colors.white,
  },
});
