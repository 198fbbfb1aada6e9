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

/** Starts a provider's sign-in: a full row next to the other methods, or a square under the classic form. */
export const SocialLoginButton = (props: Props) =>
  useFlag(shouldShowPasswordless) ? <SocialTextButton {...props} /> : <SocialIconButton {...props} />;

const styles = StyleSheet.create({
  square: {width: 55, height: 55, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
  // The longest name fits a narrow phone.
  wide: {width: '100%', paddingHorizontal: spacingTokens.SPACING_SM},
});
