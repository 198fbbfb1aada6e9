import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {spacingTokens} from '@/app/styles';

import {AuthColumn} from '../../components/AuthColumn';
import {strings} from '../PasswordlessLogin/texts';

/** The ways to leave this screen. */
export type WayOut = 'otherEmail' | 'asGuest';

interface Props {
  /** The option chosen, while signing out is in progress. */
  wayOut?: WayOut;
  contactSupport: () => void;
  tryOtherEmail: () => void;
  orderAsAGuest: () => void;
}

export const UserNotFoundView = ({wayOut, contactSupport, tryOtherEmail, orderAsAGuest}: Props) => (
  <AuthColumn>
    <ScreenTitle sBodyBold style={styles.text}>
      {strings.OOPS()}
    </ScreenTitle>
    <Text center style={styles.text} xsBody>
      {strings.ISSUE_GETTING_INFO()}
    </Text>
    <Text center style={styles.text} xsBody>
      {strings.CONTACT_SUPPORT_FOR_HELP()}
    </Text>
    <Text center xsBodyBold>
      {strings.CHOOSE_OPTION_TO_CONTINUE()}
    </Text>
    <IconButton
      large
      onPress={contactSupport}
      secondary
      style={[styles.button, styles.firstButton]}
      title={strings.CONTACT_SUPPORT_BUTTON()}
    />
    <IconButton
      large
      loading={wayOut === 'otherEmail'}
      onPress={tryOtherEmail}
      primary
      style={styles.button}
      title={strings.TRY_OTHER_EMAIL_BUTTON()}
    />
    <TextLink loading={wayOut === 'asGuest'} onPress={orderAsAGuest} title={strings.CONTINUE_AS_GUEST()} />
  </AuthColumn>
);

const {SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  text: {marginBottom: SPACING_MD},
  button: {width: '100%', marginBottom: SPACING_LG},
  firstButton: {marginTop: SPACING_LG},
});
