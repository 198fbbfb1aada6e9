import {StyleSheet} from 'react-native';

import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';

import {strings} from './texts';

/** Says where the code was sent. */
export const VerificationHeader = ({email}: {email: string}) => (
  <>
    <ScreenTitle sBodyBold>{strings.VERIFICATION()}</ScreenTitle>
    <Text center style={styles.text} xsBody>
      {strings.ENTER_VERIFICATION_CODE()}
      <Text xsBodyBold>{email}</Text>
    </Text>
  </>
);

const styles = StyleSheet.create({
  // Centred by the column, a long e-mail address would extend past the screen's edges.
  text: {alignSelf: 'stretch', marginTop: spacingTokens.SPACING_XS, marginBottom: spacingTokens.SPACING_MD},
});
