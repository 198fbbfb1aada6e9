import {memo, useRef, useState} from 'react';
import {Animated, type ScrollViewProps, StyleSheet} from 'react-native';

import {PRODUCT_IMAGE_HEIGHT} from '@/app/components/ProductImage';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

export const TITLE_BAR_HEIGHT = 60;

const FADE_MS = 150;

const titleProps = {numberOfLines: 1};

/** Shows the bar once the image has scrolled under it, without re-rendering the form. */
export const useTitleBar = () => {
  const [opacity] = useState(() => new Animated.Value(0));
  const isShown = useRef(false);

  const onScroll: ScrollViewProps['onScroll'] = ({nativeEvent}) => {
    const isPastImage = nativeEvent.contentOffset.y >= PRODUCT_IMAGE_HEIGHT - TITLE_BAR_HEIGHT;
    if (isPastImage === isShown.current) return;
    isShown.current = isPastImage;
    Animated.timing(opacity, {toValue: Number(isPastImage), duration: FADE_MS, useNativeDriver: false}).start();
  };

  return {opacity, onScroll};
};

/** As the image scrolls away, the name appears on a bar behind the close button, which would otherwise cover prices. */
export const TitleBar = memo(function TitleBar({title, opacity}: {title?: string; opacity: Animated.Value}) {
  return (
    <Animated.View aria-hidden style={[styles.bar, {opacity}]}>
      <Text sHeading textProps={titleProps}>
        {title}
      </Text>
    </Animated.View>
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
