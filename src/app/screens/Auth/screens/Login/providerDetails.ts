import {colors} from '@/app/styles';
import type {IconName} from '@/config/icons';
import type {socialTypes} from '@/store/auth/service';

import {strings} from './texts';

export type SocialName = (typeof socialTypes)[keyof typeof socialTypes]['name'];

interface Details {
  color: string;
  icon: IconName;
  title: () => string;
}

/** How the button of each provider looks. */
export const providerDetails: Record<SocialName, Details> = {
  Google: {color: colors.googleRed, icon: 'logo-google', title: strings.CONTINUE_GOOGLE},
  Facebook: {color: colors.facebookBlue, icon: 'logo-facebook', title: strings.CONTINUE_FACEBOOK},
  Apple: {color: colors.grey900, icon: 'logo-apple', title: strings.CONTINUE_APPLE},
};
