interface AdvertisingInformation {
  advertisingId: string;
  deviceId: string;
  platform: 'android' | 'ios';
  /** The system's tracking permission status. */
  appTrackingTransparency: string;
}

/**
 * The device's advertising info; null when it has no advertising id or the customer limits tracking. No build can read
 * that id yet, so it is always null.
 */
export const getAdvertisingInformation = async (): Promise<AdvertisingInformation | null> => null;
