import {type ReactNode, type Ref, useState} from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {IconButton, type Props as IconButtonProps} from '@/app/components/IconButton';
import type {PictureProps} from '@/app/components/withPictureSource';
import {colors} from '@/app/styles';
import {IS_SMALL_DEVICE, isIos} from '@/config/device';
import {strings} from '@/config/texts/app';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import type {KeyboardAwareScrollViewProps} from '@/platform/KeyboardAwareScrollView.types';

import {HeaderPicture} from './HeaderPicture';
import {OverflowHeader} from './OverflowHeader';
import {ParallaxScrollView} from './ParallaxScrollView';
import {type BottomProps, isAtBottom} from './scrolling';

/** Extra props for the submit button. */
type ButtonProps = Omit<IconButtonProps, 'title' | 'children' | 'iconName' | 'onPress' | 'primary' | 'style'>;

interface KeyboardAwareScreenProps
  extends
    ButtonProps,
    BottomProps,
    PictureProps,
    Pick<KeyboardAwareScrollViewProps, 'keyboardShouldPersistTaps' | 'roomUnderField'> {
  /** A ref to the scroll view. Unset on a screen that isn't `scrollable`. */
  ref?: Ref<ScrollView>;
  children?: ReactNode;
  scrollable?: boolean;
  /** The image shrinks away while the content scrolls. On iOS alone. */
  parallax?: boolean;
  style?: StyleProp<ViewStyle>;
  customStyle?: StyleProp<ViewStyle>;
  showButton?: boolean;
  buttonTitle?: string;
  onSubmit?: () => void;
  buttonDisabled?: boolean;
  /** The button's primary look, with room around the content. */
  primaryBtn?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonRightComponent?: ReactNode;
  /** Rendered below the scroll view. */
  bottomFixedComponent?: ReactNode;
  /** Keeps the route's parameter `overflowHeader`: whether the content is scrolled away from its top. */
  showOverflowHeader?: boolean;
  /** What the header image fades into. */
  backgroundColor?: string;
  gradient?: boolean;
}

const SECTIONS_THRESHOLD = 5;

/** A tap outside the inputs dismisses the keyboard, if it is open. */
const keyboardDismissal = {
  onStartShouldSetResponder: () => Keyboard.isVisible(),
  onResponderRelease: () => Keyboard.dismiss(),
};

/** The body of a screen with a form: keeps the focused input above the keyboard. */
export const KeyboardAwareScreen = ({
  ref,
  children,
  scrollable = false,
  parallax = false,
  style,
  customStyle,
  showButton = false,
  buttonTitle = strings.CONFIRM_NAVIGATION(),
  onSubmit,
  buttonDisabled,
  primaryBtn,
  buttonStyle,
  buttonRightComponent,
  bottomFixedComponent,
  showOverflowHeader = false,
  onBottomReached,
  bottomReached,
  paddingToBottom,
  keyboardShouldPersistTaps,
  roomUnderField,
  uri,
  pictures,
  thumbnail,
  sizeImage,
  priority,
  icon,
  defaultImage,
  editable,
  backgroundColor = colors.wildSand,
  gradient = true,
  ...buttonProps
}: KeyboardAwareScreenProps) => {
  const [isOnTop, setOnTop] = useState<boolean>();

  const hasParallax = isIos && parallax;
  const pictureProps = {
    uri,
    pictures,
    thumbnail,
    sizeImage,
    priority,
    icon,
    defaultImage,
    editable,
    backgroundColor,
    gradient,
  };
  const contentStyle = [styles.content, showButton && Boolean(primaryBtn) && styles.paddedContent, style];

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNowOnTop = nativeEvent.contentOffset.y <= SECTIONS_THRESHOLD;
    // Only report leaving the top once the content has been seen there.
    if (isNowOnTop || isOnTop) setOnTop(isNowOnTop);
    if (!bottomReached && isAtBottom(nativeEvent, paddingToBottom)) onBottomReached?.();
  };

  const content = (
    <View style={[styles.content, !scrollable && !hasParallax && contentStyle, customStyle]}>
      {!hasParallax && <HeaderPicture {...pictureProps} />}
      {children}
      {showButton && (
        <IconButton
          large
          primary={primaryBtn}
          disabled={buttonDisabled}
          onPress={onSubmit}
          rightContent={buttonRightComponent}
          style={[styles.button, !primaryBtn && styles.plainButton, buttonStyle]}
          title={buttonTitle}
          {...buttonProps}
        />
      )}
    </View>
  );

  const renderScroller = () => {
    if (hasParallax) {
      return (
        <ParallaxScrollView
          {...{bottomReached, keyboardShouldPersistTaps, onBottomReached, paddingToBottom, pictureProps, ref}}
        >
          {content}
        </ParallaxScrollView>
      );
    }
    if (scrollable) {
      return (
        <KeyboardAwareScrollView
          bounces={false}
          contentContainerStyle={contentStyle}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          onScroll={showOverflowHeader || onBottomReached ? handleScroll : undefined}
          overScrollMode="never"
          ref={ref}
          roomUnderField={roomUnderField}
          scrollEventThrottle={16}
          style={styles.scroller}
        >
          {content}
        </KeyboardAwareScrollView>
      );
    }
    return (
      <View {...keyboardDismissal} style={styles.scroller}>
        {content}
      </View>
    );
  };

  return (
    <BottomInset style={styles.screen}>
      {showOverflowHeader && <OverflowHeader isOnTop={isOnTop} />}
      {renderScroller()}
      {Boolean(bottomFixedComponent) && <View style={styles.bottomBar}>{bottomFixedComponent}</View>}
    </BottomInset>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  scroller: {flex: 1},
  // Short content leaves the button at the screen's end, long content pushes it down.
  content: {flexGrow: 1, justifyContent: 'space-between'},
  paddedContent: {padding: 15, paddingTop: IS_SMALL_DEVICE ? 0 : 15},
  button: {width: '100%', marginTop: 20},
  plainButton: {alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent'},
  bottomBar: {
    width: '100%',
    borderTopWidth: 1,
    borderTopColor: colors.alto,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 4px #0000001a',
  },
});
