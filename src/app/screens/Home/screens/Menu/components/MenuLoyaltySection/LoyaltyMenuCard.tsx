import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors} from '@/app/styles';
import {LOYALTY_LEVELS} from '@/store/loyalties/constants';
import Gold from '@drawings/level-badge.svg';
import Bronze from '@drawings/level-badge_bronze.svg';
import Guest from '@drawings/level-badge_guest.svg';
import Silver from '@drawings/level-badge_silver.svg';

import {LoyaltyInfoCard, type LoyaltyInfoCardProps} from './LoyaltyInfoCard';

interface CardActions {
  goToKnowMore: () => void;
  goToSignUp: () => void;
  loyaltyLevel: number;
}

type LoyaltyVariant = 'FREE_DELIVERY' | 'GUEST_FORNO_POINTS';

type LevelLook = Pick<LoyaltyInfoCardProps, 'fillColor' | 'asset'>;

const guestLook: LevelLook = {fillColor: colors.oceanGreen, asset: Guest};

const levelLooks: Record<number, LevelLook | undefined> = {
  [LOYALTY_LEVELS.BRONZE]: {fillColor: colors.loyaltyBronze, asset: Bronze},
  [LOYALTY_LEVELS.SILVER]: {fillColor: colors.loyaltySilver, asset: Silver},
  [LOYALTY_LEVELS.GOLD]: {fillColor: colors.loyaltyGold, asset: Gold},
};

const loyaltyVariant = ({
  goToKnowMore,
  goToSignUp,
  loyaltyLevel,
}: CardActions): Record<LoyaltyVariant, LoyaltyInfoCardProps> => ({
  FREE_DELIVERY: {
    ...(levelLooks[loyaltyLevel] ?? guestLook),
    title: strings.FREE_DELIVERY(),
    description: strings.FREE_DELIVERY_DESCRIPTION(),
    leftButtonTitle: strings.MORE_BENEFITS(),
    leftButtonCallback: goToKnowMore,
  },
  GUEST_FORNO_POINTS: {
    ...guestLook,
    title: strings.GUEST_FORNO_POINTS_V2(),
    description: strings.GUEST_FORNO_POINTS_DESCRIPTION(),
    leftButtonTitle: strings.GO_TO_KNOW_MORE(),
    leftButtonCallback: goToKnowMore,
    rightButtonTitle: strings.GO_TO_FORNO_POINTS_V2(),
    rightButtonCallback: goToSignUp,
  },
});

export const LoyaltyMenuCard = ({variant, ...actions}: CardActions & {variant: LoyaltyVariant}) => (
  <LoyaltyInfoCard {...loyaltyVariant(actions)[variant]} />
);
