import type {ReactNode} from 'react';
import {KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {withKeyboardStyle} from '@/app/components/withKeyboardStyle';
import {colors, scale, typography} from '@/app/styles';
import LoginFood from '@drawings/bg_login_food.svg';
import HorizontalLogo from '@drawings/logo-horizontal.svg';

interface Props {
  buttonTitle: string;
  onSubmit: () => void;
  hideButton?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  logoStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const Background = withKeyboardStyle(LoginFood);
const LogoArea = withKeyboardStyle(View);
const Logo = withKeyboardStyle(HorizontalLogo);
// On a short screen, keep the form on white and not over the food image.
const Sheet = withKeyboardStyle(View);

const TOP = ['top'] as const;
const LOGO_WIDTH = scale(200);
const LOGO_HEIGHT = scale(40);
const SHEET_PADDING = 16;
const HEADER_HEIGHT = 56;

/** A food image and the logo above a form, with a secondary action at the bottom. The keyboard takes the logo's space. */
export const AuthLayout = ({buttonTitle, onSubmit, hideButton, containerStyle, logoStyle, children}: Props) => (
  <KeyboardAwareScreen
    buttonTitle={buttonTitle}
    customStyle={styles.screen}
    onSubmit={onSubmit}
    showButton={!hideButton}
    textStyle={styles.buttonText}
  >
    <Background
      height="100%"
      noAnimation
      style={styles.background}
      styleDuringKeyboardShow={styles.raisedBackground}
      width="100%"
    />
    <KeyboardAvoidingView behavior="height" style={[styles.body, hideButton && styles.roomForButton, containerStyle]}>
      <SafeAreaView edges={TOP} />
      <LogoArea style={styles.logoArea} styleDuringKeyboardShow={styles.closedLogoArea}>
        <Sheet style={[styles.sheet, styles.rounded, styles.top]} styleDuringKeyboardShow={styles.closedTop}>
          <Logo
            height={LOGO_HEIGHT}
            noAnimation
            style={logoStyle}
            styleDuringKeyboardShow={styles.closedLogo}
            width={LOGO_WIDTH}
          />
        </Sheet>
      </LogoArea>
      <Sheet style={[styles.sheet, styles.form]} styleDuringKeyboardShow={styles.rounded}>
        {children}
      </Sheet>
    </KeyboardAvoidingView>
  </KeyboardAwareScreen>
);

const styles = StyleSheet.create({
  screen: {flex: 1},
  background: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  raisedBackground: {top: -85},
  body: {flex: 1, justifyContent: 'space-between'},
  roomForButton: {paddingBottom: 90},
  // Shrinks when the form needs more space.
  logoArea: {height: '40%', minHeight: LOGO_HEIGHT + SHEET_PADDING, flexShrink: 1000, justifyContent: 'flex-end'},
  // Leaves room for the button that closes the screen.
  closedLogoArea: {height: 'auto', minHeight: 0, paddingTop: HEADER_HEIGHT},
  sheet: {backgroundColor: colors.white},
  rounded: {borderTopLeftRadius: 24, borderTopRightRadius: 24},
  top: {alignItems: 'center', paddingTop: SHEET_PADDING},
  closedTop: {paddingTop: 0},
  form: {flexShrink: 1},
  closedLogo: {width: 0, height: 0, opacity: 0},
  buttonText: {...typography.baseFormFooterText, textTransform: 'uppercase', textDecorationLine: 'underline'},
});
