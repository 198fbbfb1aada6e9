/** A notice as it reached the app. */
export interface Notification {
  id: string;
  /** The customer opened it. */
  userInteraction?: boolean;
  message?: string;
  data?: {userInteraction?: boolean; url?: string; type?: string; [key: string]: unknown};
  type?: 'tracking' | 'marketing' | 'nps';
  /** Of the order that it tells about. */
  status?: string;
  /** A survey's address. */
  url?: string;
  total_notifications?: string | number;
}
