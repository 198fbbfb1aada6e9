/** The back end's order statuses. */
export const orderStatus = {
  SCHEDULE: 'creation_scheduled',
  CREATED: 'created',
  APPROVED: 'approved',
  COOKING: 'cooking',
  MAKING: 'prepared',
  PICKUP: 'fulfilled',
  DELIVERY: 'in_transit',
  READY: 'ready',
  FORNOCAR: 'dispatch_car',
  KITCHEN_DELAY: 'kitchen_delay',
  PENDING_ONLINE_PAYMENT: 'pending_online_payment',
  FOR_LATER: 'for_later',
  PAYMENT_FAILED: 'payment_failed',
  CANCELED: 'canceled',
} as const;

/** The states of an order's payment. */
export const PAYMENT_STATUS = {
  CREATED: 'created',
  COMPLETED: 'completed',
  CANCELLED: 'cancelled',
  FAILED: 'failed',
  REVERSED: 'reversed',
  UNAUTHORIZED: 'unauthorized',
  /** The gateway asks for a 3-D Secure page. */
  SECURE_VALIDATION: 'secure_validation',
  /** The app's own: the shop has cancelled the order, and gives the money back. */
  ORDER_CANCELED: 'order_canceled',
} as const;

/** The dispatch methods that a store takes orders for. */
export const ORDER_METHOD = {
  BOTH: 'both',
  NEITHER: 'neither',
  QZ_DELIVERY: 'qz_delivery',
  IN_STORE: 'in_store',
} as const;

/** Which minimum order value applies: that for delivery, or that for paying with points. */
export const MIN_PRICE_TYPE = {DELIVERY: 'delivery', POINT: 'point'} as const;

export const isKnownStatus = (status: string): boolean => Object.values<string>(orderStatus).includes(status);

/** Whether the order's online payment is still running or has failed. */
export const isUnpaid = (status: string): boolean =>
  status === orderStatus.PENDING_ONLINE_PAYMENT || status === orderStatus.PAYMENT_FAILED;
