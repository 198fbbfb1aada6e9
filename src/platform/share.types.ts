export type ShareTarget = 'email' | 'facebook' | 'whatsapp';

export interface ShareOptions {
  social: ShareTarget;
  title: string;
  message: string;
  /** Appended to the message. */
  url?: string;
  /** Empty lets the customer choose the chat. */
  whatsAppNumber?: string;
}

/** Where the target app can be installed from. */
export interface StoreOptions {
  appleAppId: string;
  googlePackageName: string;
}

/** Hands a message to one other app. Returns false when nothing could be opened. */
export type ShareTo = (options: ShareOptions, storeOptions?: StoreOptions) => Promise<boolean>;
