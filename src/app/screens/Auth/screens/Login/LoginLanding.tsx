import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {withLoading} from '@/app/components/withLoading';
import {LogoHeader} from '@/app/screens/Auth/components/LogoHeader';
import {colors, spacingTokens} from '@/app/styles';
import {fornoPointsEnabled} from '@/config/country';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import type {IdentityProvider} from '@/platform/identity';

import {LineWithText} from './LineWithText';
import {SocialLoginButtons} from './SocialLoginButtons';
import {strings} from './texts';

interface Props {
  onOrderAsAGuest: () => void;
  gotoPasswordlessLogin: () => void;
  onSocialLogin: (provider: IdentityProvider) => void;
}

const Landing = ({onOrderAsAGuest, gotoPasswordlessLogin, onSocialLogin}: Props) => (
  <KeyboardAwareScrollView bounces={false} contentContainerStyle={styles.panel} style={styles.screen}>
    <Announcement namesScreen>{strings.LOGIN_MESSAGE()}</Announcement>
    <LogoHeader />
    {fornoPointsEnabled && (
      <Text center sBodyBold>
        {strings.EARN_POINTS().trim()}
      </Text>
    )}
    <Text center xsBody>
      {strings.LOGIN_WITH_SOCIAL().trim()}
    </Text>
    <View style={styles.social}>
      <SocialLoginButtons onSocialLogin={onSocialLogin} />
    </View>
    <LineWithText>{strings.OR_LOG_IN_TWO()}</LineWithText>
    <IconButton
      large
      secondary
      leftIconName="mail"
      onPress={gotoPasswordlessLogin}
      style={styles.wide}
      title={strings.LOGIN_MESSAGE_TWO()}
    />
    <Text center onPress={onOrderAsAGuest} style={styles.guest} success underline xsBody>
      {strings.CONTINUE_AS_GUEST()}
    </Text>
  </KeyboardAwareScrollView>
);

/** The ways to sign in without a password. */
export const LoginLanding = withLoading(({loading}: {loading: boolean}) => loading, true)(Landing);

const {SPACING_SM, SPACING_MD} = spacingTokens;
const HEADER_HEIGHT = 56;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_MD,
    paddingHorizontal: SPACING_MD,
    paddingVertical: HEADER_HEIGHT,
  },
  social: {alignSelf: 'stretch', gap: SPACING_SM},
  wide: {width: '100%'},
  guest: {padding: SPACING_SM},
});
