const browser = typeof navigator === 'undefined' ? undefined : navigator;

/** Empty when unknown. */
export const getUserAgent = async (): Promise<string> => browser?.userAgent ?? '';

/** A page can't read its IP address, so this is the one that phones report when they have none. */
export const getIpAddress = async (): Promise<string> => '0.0.0.0';

/** In the form that phones use, "es_CL"; empty when unknown. */
export const getSystemLocale = (): string => browser?.language?.replace(/-/g, '_') ?? '';
