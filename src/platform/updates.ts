/** A browser always loads the newest build, so no over-the-air update ever runs. */
export const getCodePushVersion = (): string => '';
