/** Why lines that the menu lacks are about to be dropped. */
export const missingItemsTypes = {
  REPEAT_ORDER: 'repeatOrder',
  /** The same, but some are on the menu and can't be had at this hour. */
  NOT_SOLD_NOW: 'notSoldNow',
  CHANGE_DELIVERY: 'changeDelivery',
  ITEMS_UNAVAILABLE: 'itemsUnavailable',
} as const;

export type MissingItemsType = (typeof missingItemsTypes)[keyof typeof missingItemsTypes];
