export interface PushListeners {
  /** The push service has issued this device's token, or a new one. */
  onToken: (token: string) => void;
  /** A notification has arrived, or the customer has opened one. Its content is unchecked. */
  onNotification: (notification: unknown) => void;
}

/** A notification that the app shows itself. */
export interface LocalNotification {
  id?: string;
  title?: string;
  message: string;
  /** What the app gets back when the customer opens it. */
  data?: Record<string, unknown>;
}
