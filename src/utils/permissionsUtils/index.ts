export const PERMISSION_STATUS = {
  AUTHORIZED: 'authorized',
  DENIED: 'denied',
  /** Can't be granted from inside the app. */
  RESTRICTED: 'restricted',
  /** Not asked yet. */
  UNDETERMINED: 'undetermined',
} as const;

export type PermissionStatus = (typeof PERMISSION_STATUS)[keyof typeof PERMISSION_STATUS];
