/** Why lines that the menu lacks are about to be dropped. */
export const missingItemsTypes = {
  REPEAT_ORDER: 'repeatOrder',
  CHANGE_DELIVERY: 'changeDelivery',
  ITEMS_UNAVAILABLE: 'itemsUnavailable',
} as const;

export type MissingItemsType = (typeof missingItemsTypes)[keyof typeof missingItemsTypes];
