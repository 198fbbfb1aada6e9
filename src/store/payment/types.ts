/** The response to the last payment request. Each gateway fills different fields. */
export interface OnlinePayment {
  /** The gateway's page. */
  url?: string;
  token?: string;
  approveUrl?: string;
  status?: string;
  htmlAnswer?: string;
  paymentUrl?: string;
  redirectData?: string;
  amount?: number;
  bin?: string;
}

/** The card that a guest typed for one payment. It is held in memory only. */
export interface GuestCardDetails {
  cardNumber: string;
  expiryDate: string;
  creditCardCode?: string;
}
