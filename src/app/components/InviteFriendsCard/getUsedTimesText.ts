import type {TextFunction} from '@/config/texts';

type UsedTimesStrings = Record<'NO_USED_TIMES' | 'SINGLE_USED_TIMES' | 'USED_TIMES', TextFunction>;

/** How often an invitation code was used, in the words of the card that shows it. */
export const getUsedTimesText = (strings: UsedTimesStrings, count?: number): string => {
  if (count === 0) return strings.NO_USED_TIMES();
  return count === 1 ? strings.SINGLE_USED_TIMES() : strings.USED_TIMES(count ?? 0);
};
