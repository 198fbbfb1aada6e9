import type {StoreOptions} from './share.types';

/** Not available: in a browser the app comes from its own page, not from a store. */
export const openStorePage = async (_app?: StoreOptions): Promise<boolean> => false;
