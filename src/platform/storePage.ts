/** Not available: in a browser the app comes from its own page, not from a store. */
export const openStorePage = async (): Promise<boolean> => false;
