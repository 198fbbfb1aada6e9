/** The line that a cart update added or increased, if any. */
export const addedProduct = <Line extends {quantity?: number}>(
  lines: readonly Line[],
  previous: readonly Line[],
): Line | undefined => {
  if (lines.length > previous.length) return lines.at(-1);
  if (lines.length < previous.length) return undefined;
  return lines.find(({quantity = 0}, index) => quantity > (previous[index]?.quantity ?? 0));
};

type Records = readonly object[] | null | undefined;

/** Compares position by position and shallowly. Keys that only the second list's records have are ignored. */
export const hasSameValues = (first: Records, second: Records): boolean => {
  if (!first || first.length !== second?.length) return false;
  return first.every((record, index) =>
    Object.entries(record).every(([key, value]) => (second[index] as Record<string, unknown>)[key] === value),
  );
};

type Halves = Partial<Record<'left' | 'right', {ingredients?: Records}>> | null | undefined;

/** Whether both halves have the same ingredients. A missing half or list counts as a difference. */
export const hasSameValuesByHalves = (first: Halves, second: Halves): boolean =>
  (['left', 'right'] as const).every(side => hasSameValues(first?.[side]?.ingredients, second?.[side]?.ingredients));
