export interface AdvertisingInformation {
  advertisingId: string;
  /** Null in the moments after an iPhone restarts, before it is unlocked. */
  deviceId: string | null;
  platform: 'android' | 'ios';
  /** The tracking permission on iOS; "unavailable" on Android. */
  appTrackingTransparency: string;
}
