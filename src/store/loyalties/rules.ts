import {getWeekday, type Weekday} from '@/utils/dates';

import {LOYALTY_LEVELS, MAX_PERCENTAGE_LEVEL} from './constants';
import type {LoyaltyLevel} from './types';

type Threshold = Pick<LoyaltyLevel, 'level' | 'minPoints'>;

export const findLevel = <Level extends Threshold>(levels: readonly Level[], number?: number): Level | undefined =>
  levels.find(({level}) => level === number);

/** How far the customer has come towards each level from silver up, in whole percent by level number. */
export const getLoyaltyLevelsProgress = (levels: readonly Threshold[], experience: number): Record<number, number> =>
  Object.fromEntries(
    levels
      .filter(({level}) => level >= LOYALTY_LEVELS.SILVER)
      .map(({level, minPoints}) => {
        if (experience >= minPoints) return [level, MAX_PERCENTAGE_LEVEL];
        const start = findLevel(levels, level - 1)?.minPoints ?? 0;
        if (experience <= start) return [level, 0];
        return [level, Math.round(((experience - start) * MAX_PERCENTAGE_LEVEL) / (minPoints - start))];
      }),
  );

export const getNextLoyaltyLevel = (levels: readonly Threshold[], current: number): number =>
  Math.min(current + 1, Math.max(LOYALTY_LEVELS.GUEST, ...levels.map(({level}) => level)));

/** Anniversary and birthday benefits apply only on the days that the back end enables them. */
export const hasActiveBenefit = (enabledToday?: boolean, anniversary?: boolean, birthdate?: boolean): boolean =>
  anniversary || birthdate ? Boolean(enabledToday) : true;

export const getNormalizedCurrentDay = (): Weekday => getWeekday();

export const getIdArrayOfProducts = (products?: readonly {id: number}[] | null): number[] =>
  (products ?? []).map(({id}) => id);
