import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {USER_AGENT} from '@/config/device';
import {Web} from '@/platform/Web';

/** Shows a provider's page. It never completes a sign-in: those go through the hosted page. */
const SocialLogin = ({params: {source, provider = '...'}}: ScreenProps<'SocialLogin'>) => (
  <Web title={provider} source={source} userAgent={USER_AGENT} />
);

export default SocialLogin;
