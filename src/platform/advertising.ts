import type {AdvertisingInformation} from './advertising.types';

/** A browser has no advertising id. */
export const getAdvertisingInformation = async (): Promise<AdvertisingInformation | null> => null;
