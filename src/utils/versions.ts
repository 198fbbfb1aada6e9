const VERSION_NUMBER = /^\d+(\.\d+)*$/;

const partsOf = (version: string) => {
  const [number = ''] = version.trim().split('-');
  return VERSION_NUMBER.test(number) ? number.split('.').map(Number) : undefined;
};

/** Compares the numbers before any "-" from left to right. False when either string isn't a version. */
export const isLowerVersion = (version: string, other: string): boolean => {
  const [parts, otherParts] = [partsOf(version), partsOf(other)];
  if (!parts || !otherParts) return false;
  for (let at = 0; at < Math.max(parts.length, otherParts.length); at += 1) {
    const difference = (parts[at] ?? 0) - (otherParts[at] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
};
