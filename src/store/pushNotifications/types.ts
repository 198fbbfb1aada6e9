/** What a notification is about. One without a type is the reminder of a cart. */
export const PUSH_NOTIFICATION_TYPES = {TRACKING: 'tracking', MARKETING: 'marketing', NPS: 'nps'} as const;

/** What the server sent with a notification. */
interface Payload {
  id?: string;
  type?: string;
  userInteraction?: boolean;
  /** A survey's URL. */
  url?: string;
}

/** A notification as the app received it. On iOS, what the server sent is in `data`. */
export interface Notification extends Payload {
  title?: string;
  /** Unchecked: a message that arrived in a broken wrapper is no text. */
  message?: unknown;
  data?: (Payload & {aps?: {url?: string}; [key: string]: unknown}) | null;
  /** Of the order that the notification is about. */
  status?: string;
  total_notifications?: string | number;
}
