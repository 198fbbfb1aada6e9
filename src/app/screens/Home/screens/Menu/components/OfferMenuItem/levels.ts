import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors} from '@/app/styles';
import {LOYALTY_LEVELS} from '@/store/loyalties/constants';
import type {DrawingComponent} from '@/utils/models';
import Gold from '@drawings/level-badge.svg';
import Bronze from '@drawings/level-badge_bronze.svg';
import Silver from '@drawings/level-badge_silver.svg';

export interface LevelLook {
  color: string;
  asset: DrawingComponent;
  levelText: () => string;
}

export const offerItemByLoyaltyVariants: Record<number, LevelLook | undefined> = {
  [LOYALTY_LEVELS.BRONZE]: {color: colors.loyaltyBronzeDark, asset: Bronze, levelText: strings.BRONZE_LEVEL},
  [LOYALTY_LEVELS.SILVER]: {color: colors.loyaltySilverDark, asset: Silver, levelText: strings.SILVER_LEVEL},
  [LOYALTY_LEVELS.GOLD]: {color: colors.loyaltyGoldDark, asset: Gold, levelText: strings.GOLD_LEVEL},
};
