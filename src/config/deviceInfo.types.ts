/** What the system says about the device and the installed app. */
export interface DeviceInfo {
  os: 'android' | 'ios';
  /** Android's API level; 0 elsewhere. */
  apiLevel: number;
  /** The marketing name: "iPhone 15 Pro". */
  model: string;
  hasNotch: boolean;
  statusBarHeight: number;
  width: number;
  height: number;
  /** Of the installed app, and its id in the stores. */
  version: string;
  applicationId: string;
}
