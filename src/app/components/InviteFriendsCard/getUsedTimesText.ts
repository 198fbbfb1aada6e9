interface UsedTimesStrings {
  NO_USED_TIMES: () => string;
  SINGLE_USED_TIMES: () => string;
  USED_TIMES: (count: number) => string;
}

/** How often an invitation code was used, in the words of the card that shows it. */
export const getUsedTimesText = (strings: UsedTimesStrings, count?: number): string => {
  if (count === 0) return strings.NO_USED_TIMES();
  return count === 1 ? strings.SINGLE_USED_TIMES() : strings.USED_TIMES(count ?? 0);
};
