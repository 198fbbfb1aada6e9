import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';

import {LogoHeader} from './LogoHeader';

/** The newer sign-in screens: one white column under the logo. */
export const AuthColumn = ({children}: {children: ReactNode}) => (
  <KeyboardAwareScrollView
    bounces={false}
    contentContainerStyle={styles.column}
    keyboardShouldPersistTaps="handled"
    style={styles.screen}
  >
    <LogoHeader />
    {children}
  </KeyboardAwareScrollView>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  column: {flexGrow: 1, alignItems: 'center', paddingVertical: 65, paddingHorizontal: spacingTokens.SPACING_XL},
});
