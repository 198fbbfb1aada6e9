import type {IdentityProvider} from '@/platform/identity';
import {socialTypes} from '@/store/auth/service';

import {SocialLoginButton} from './SocialLoginButton';

interface Props {
  onSocialLogin: (provider: IdentityProvider) => void;
}

export const SocialLoginButtons = ({onSocialLogin}: Props) =>
  Object.values(socialTypes).map(({name, provider}) => (
    <SocialLoginButton key={name} onPress={() => onSocialLogin(provider)} socialName={name} />
  ));
