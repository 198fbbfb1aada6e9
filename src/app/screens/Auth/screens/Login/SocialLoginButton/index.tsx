import {StyleSheet} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowPasswordless} from '@/store/settings/flags';

import {providerDetails, type SocialName} from './providerDetails';

interface Props {
  socialName: SocialName;
  onPress: () => void;
}

const SocialIconButton = ({socialName, onPress}: Props) => {
  const {color, icon, title} = providerDetails[socialName];
  return (
    <Touchable
      accessibilityLabel={title()}
      activeOpacity={activeOpacities.DEFAULT}
      onPress={onPress}
      style={[styles.square, {backgroundColor: color}]}
    >
      <Icon color={colors.white} name={icon} size={24} />
    </Touchable>
  );
};

const SocialTextButton = ({socialName, onPress}: Props) => {
  const {color, icon, title} = providerDetails[socialName];
  return (
    <IconButton
      large
      primary
      leftIconName={icon}
      onPress={onPress}
      style={[styles.wide, {backgroundColor: color, borderColor: color}]}
      title={title()}
    />
  );
};

/** Leads to the sign-in of a provider: a line of its own beside the other ways in, a square under the classic form. */
export const SocialLoginButton = (props: Props) =>
  useFlag(shouldShowPasswordless) ? <SocialTextButton {...props} /> : <SocialIconButton {...props} />;

const styles = StyleSheet.create({
  square: {width: 55, height: 55, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
  // The longest name fits a narrow phone.
  wide: {width: '100%', paddingHorizontal: spacingTokens.SPACING_SM},
});
