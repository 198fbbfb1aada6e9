import {type ReactNode, type Ref, useState} from 'react';
import {KeyboardAvoidingView, type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {IconButton} from '@/app/components/IconButton';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {withKeyboardStyle} from '@/app/components/withKeyboardStyle';
import {colors, scale, spacingTokens, typography} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import LoginFood from '@drawings/bg_login_food.svg';
import HorizontalLogo from '@drawings/logo-horizontal.svg';

interface Props {
  buttonTitle: string;
  onSubmit: () => void;
  hideButton?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  logoStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ScrollView>;
  children?: ReactNode;
}

const Background = withKeyboardStyle(LoginFood);
const LogoArea = withKeyboardStyle(View);
const Logo = withKeyboardStyle(HorizontalLogo);
// On a short screen, keep the form on white and not over the food image.
const Sheet = withKeyboardStyle(View);
const StatusArea = withKeyboardStyle(SafeAreaView);

const TOP = ['top'] as const;
const LOGO_WIDTH = scale(200);
const LOGO_HEIGHT = scale(40);
const SHEET_PADDING = 16;
const HEADER_HEIGHT = 56;
/** A thinner strip of the illustration reads as a glitch, and is covered. */
const MIN_FOOD_HEIGHT = 40;

const LogoOverFood = ({logoStyle}: Pick<Props, 'logoStyle'>) => {
  const [isCramped, setCramped] = useState(false);
  return (
    <>
      <StatusArea edges={TOP} style={isCramped && styles.sheet} styleDuringKeyboardShow={styles.clear} />
      <LogoArea style={[styles.logoArea, isCramped && styles.sheet]} styleDuringKeyboardShow={styles.closedLogoArea}>
        <View
          onLayout={({nativeEvent}) => setCramped(nativeEvent.layout.height < MIN_FOOD_HEIGHT)}
          style={styles.food}
        />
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
    </>
  );
};

/** A food image and the logo above a form, which ends with a secondary action. The keyboard takes the logo's space. */
export const AuthLayout = ({
  buttonTitle,
  onSubmit,
  hideButton,
  containerStyle,
  logoStyle,
  scrollRef,
  children,
}: Props) => (
  <KeyboardAwareScreen customStyle={styles.screen}>
    <Background
      height="100%"
      noAnimation
      style={styles.background}
      styleDuringKeyboardShow={styles.raisedBackground}
      width="100%"
    />
    <KeyboardAvoidingView behavior="height" style={[styles.body, containerStyle]}>
      <LogoOverFood logoStyle={logoStyle} />
      <Sheet style={[styles.sheet, styles.form]} styleDuringKeyboardShow={styles.rounded}>
        <KeyboardAwareScrollView
          bounces={false}
          contentContainerStyle={[styles.content, hideButton && styles.roomForButton]}
          keyboardShouldPersistTaps="handled"
          persistentScrollbar
          ref={scrollRef}
          style={styles.scroller}
        >
          {children}
          {/* Fixed below the form, it would look like the only button where the form's own is scrolled out of sight. */}
          {!hideButton && (
            <IconButton
              large
              onPress={onSubmit}
              style={styles.button}
              textStyle={styles.buttonText}
              title={buttonTitle}
            />
          )}
        </KeyboardAwareScrollView>
      </Sheet>
    </KeyboardAvoidingView>
  </KeyboardAwareScreen>
);

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1},
  background: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  raisedBackground: {top: -85},
  body: {flex: 1, justifyContent: 'space-between'},
  scroller: {flexGrow: 0, flexShrink: 1},
  // The last link's touch target extends past its text; without room for it the form would scroll slightly.
  content: {paddingTop: SPACING_MD, paddingBottom: SPACING_SM, paddingHorizontal: SPACING_LG},
  roomForButton: {paddingBottom: 90},
  // Shrinks when the form needs more space.
  logoArea: {
    height: '40%',
    minHeight: LOGO_HEIGHT + SHEET_PADDING,
    flexShrink: 1000,
    justifyContent: 'flex-end',
  },
  // Leaves room for the button that closes the screen.
  closedLogoArea: {height: 'auto', minHeight: 0, paddingTop: HEADER_HEIGHT, backgroundColor: colors.transparent},
  food: {flexGrow: 1},
  sheet: {backgroundColor: colors.white},
  rounded: {borderTopLeftRadius: 24, borderTopRightRadius: 24},
  top: {alignItems: 'center', paddingTop: SHEET_PADDING},
  clear: {backgroundColor: colors.transparent},
  closedTop: {paddingTop: 0},
  form: {flexShrink: 1},
  button: {alignItems: 'center', backgroundColor: colors.transparent},
  closedLogo: {width: 0, height: 0, opacity: 0},
  buttonText: {...typography.baseFormFooterText, textTransform: 'uppercase', textDecorationLine: 'underline'},
});
