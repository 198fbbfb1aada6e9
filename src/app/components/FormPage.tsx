import type {ReactNode} from 'react';
import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';

import {BottomInset} from './BottomInset';
import {ScreenTitle} from './ScreenTitle';
import {Text} from './Text';

interface Props {
  title?: string;
  /** What the customer is asked for. */
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The body of a screen whose header has no title: says what it is for, and keeps its form above the keyboard. */
export const FormPage = ({title, subtitle, style, children}: Props) => (
  <BottomInset style={styles.screen}>
    <KeyboardAwareScrollView
      bounces={false}
      contentContainerStyle={[styles.content, style]}
      keyboardShouldPersistTaps="handled"
    >
      <ScreenTitle>{title}</ScreenTitle>
      <Text center style={styles.subtitle} xsBody>
        {subtitle}
      </Text>
      {children}
    </KeyboardAwareScrollView>
  </BottomInset>
);

const {SPACING_MD, SPACING_LG, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  content: {paddingTop: SPACING_XL, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_LG},
  subtitle: {marginVertical: 20},
});
