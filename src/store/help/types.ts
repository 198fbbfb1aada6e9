export interface HelpSection {
  id: number;
  categoryId: number;
  name: string;
}

export interface HelpCategory {
  id: number;
  name: string;
}

export interface HelpArticle {
  id: number;
  title: string;
  /** HTML. */
  bodyRaw: string;
  collapsed: boolean;
}

export interface HelpResult {
  /** The article's. */
  id: number;
  sectionId: number;
  title: string;
  sectionName?: string;
}

/** An uploaded image of the message being written. */
export interface Attachment {
  token: string;
  name: string;
}

export interface ContactFormValues {
  name?: string;
  email: string;
  description: string;
  attachments: Attachment[];
  phone?: string | null;
  /** The store's name at the help desk. */
  store?: string | null;
  receiptNumber?: string | null;
  contactMotive?: string | null;
}
