import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {colors, spacingTokens} from '@/app/styles';
import Lock from '@drawings/lock.svg';

import {strings} from './texts';

/** Confirms that the password has been changed. */
const PasswordRecoverySuccess = ({
  navigation,
  params: {isUpdatePassword = false},
}: ScreenProps<'PasswordRecoverySuccess'>) => (
  <View style={styles.screen}>
    <Lock color={colors.alto} height={180} width={150} />
    <ScreenTitle style={styles.title}>{strings.TITLE()}</ScreenTitle>
    <Text center xsBody>
      {strings.SUBTITLE()}
    </Text>
    <IconButton
      large
      onPress={isUpdatePassword ? navigation.popToTop : () => navigation.navigate('Login')}
      primary
      style={styles.button}
      title={isUpdatePassword ? strings.GO_BACK() : strings.GO_TO_LOGIN()}
    />
  </View>
);

export default PasswordRecoverySuccess;

const {SPACING_XS, SPACING_LG, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACING_LG,
    backgroundColor: colors.white,
  },
  title: {marginTop: SPACING_XL, marginBottom: SPACING_XS},
  button: {alignSelf: 'stretch', marginTop: SPACING_XL},
});
