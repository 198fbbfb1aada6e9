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
