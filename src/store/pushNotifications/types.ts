/** A notification as the app received it. */
export interface Notification {
  id: string;
  /** The customer opened it. */
  userInteraction?: boolean;
  message?: string;
  data?: {userInteraction?: boolean; url?: string; type?: string; aps?: {url?: string}; [key: string]: unknown};
  type?: 'tracking' | 'marketing' | 'nps';
  /** Of the order that the notification is about. */
  status?: string;
  /** A survey's URL. */
  url?: string;
  total_notifications?: string | number;
}
