import {type ReactNode, type Ref, useState} from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

import type {PictureProps} from '@/app/components/withPictureSource';
import {colors, verticalScale} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';

import {HeaderPicture} from './HeaderPicture';
import {headerSizes, SCROLL_DISTANCE} from './headerSizes';
import {type BottomProps, isAtBottom} from './scrolling';

interface Props extends BottomProps, Pick<ScrollViewProps, 'keyboardShouldPersistTaps'> {
  ref?: Ref<ScrollView>;
  children?: ReactNode;
  pictureProps: PictureProps & {backgroundColor?: string; gradient?: boolean};
}

const {MAX_HEIGHT, MIN_HEIGHT} = headerSizes;
const OVERLAP = verticalScale(100);

/** The parallax effect: the image scrolls at half speed and fades, and grows when the content is pulled down. */
const createParallax = () => {
  const offset = new Animated.Value(0);
  return {
    offset,
    height: offset.interpolate({
      inputRange: [0, SCROLL_DISTANCE],
      outputRange: [MAX_HEIGHT, MIN_HEIGHT],
      extrapolate: 'clamp',
    }),
    opacity: offset.interpolate({
      inputRange: [SCROLL_DISTANCE / 2, SCROLL_DISTANCE],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    }),
    transform: [
      {
        translateY: offset.interpolate({
          inputRange: [-MAX_HEIGHT, MAX_HEIGHT],
          outputRange: [MAX_HEIGHT / 2, -MAX_HEIGHT / 2],
          extrapolateLeft: 'extend',
          extrapolateRight: 'clamp',
        }),
      },
      {
        scale: offset.interpolate({
          inputRange: [-MAX_HEIGHT, 0],
          outputRange: [2, 1.1],
          extrapolateLeft: 'extend',
          extrapolateRight: 'clamp',
        }),
      },
    ],
  };
};

/** Content that scrolls over an image. */
export const ParallaxScrollView = ({
  ref,
  children,
  pictureProps,
  onBottomReached,
  bottomReached,
  paddingToBottom,
  keyboardShouldPersistTaps,
}: Props) => {
  const [{offset, height, opacity, transform}] = useState(createParallax);
  const [isAtEnd, setAtEnd] = useState(false);

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isEnd = isAtBottom(nativeEvent, paddingToBottom);
    setAtEnd(isEnd);
    if (isEnd && !bottomReached) onBottomReached?.();
    offset.setValue(nativeEvent.contentOffset.y);
  };

  return (
    <View style={styles.container}>
      <Animated.View style={[styles.header, {height}]}>
        <Animated.View style={[styles.picture, {opacity: pictureProps.gradient ? opacity : 1, transform}]}>
          <HeaderPicture {...pictureProps} />
        </Animated.View>
      </Animated.View>
      <KeyboardAwareScrollView
        alwaysBounceVertical={false}
        bounces={!isAtEnd}
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
        onScroll={handleScroll}
        ref={ref}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.content}
      >
        {children}
      </KeyboardAwareScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {flex: 1, overflow: 'hidden', backgroundColor: colors.wildSand},
  header: {alignItems: 'center'},
  picture: {width: '100%'},
  content: {flex: 1, marginTop: -OVERLAP},
});
