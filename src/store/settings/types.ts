export interface GiftCardAmount {
  /** What the customer pays. */
  sellingPrice: number;
  /** What the card is worth. */
  showingPrice: number;
}

/** The server's settings. Any of them may be missing, all of them until they have arrived. */
export interface CoreSettings {
  /** Shown to customers without a store yet. */
  ghostStoreId?: number;
  futureOrdersEnabled?: boolean;
  /** Installed versions below this one have to be updated. */
  checkUpdate?: string;
  giftCardsActive?: boolean;
  giftCardsAmounts?: GiftCardAmount | GiftCardAmount[];
  giftCardsDiscountTitle?: string;
  giftCardsExpirationMonths?: number;
  showAppFreePizzaCouponModal?: boolean;
  percentageDiscountPerInvitation?: number;
  defaultPizzaVariantSize?: string;
  defaultPizzaVariantCrust?: string;
  minimumIngredientsForByopPizza?: number;
  maximumIngredientsForByopPizza?: number;
  maxAlcoholItems?: number;
  /** Hours between which alcohol is sold, as "HH:mm". */
  openingAlcoholTime?: string;
  closingAlcoholTime?: string;
  promotionSellingEnabled?: boolean;
  minimumValueForFreeDelivery?: number;
  uberDirectCashMaxAmount?: number;
  appUrl?: string;
}

export interface OrderSettings {
  maxHoursOrderDelay?: number;
  /** Points that a customer earns for each unit of money. */
  pointsConvertFactor?: number;
  minPriceForDelivery?: number;
  /** Of an order with products paid in points. */
  minPriceWithPoints?: number;
}

/** Kept on the device. */
export interface LocalSettings {
  showUpsellingModal: boolean;
  showCrossSelling: boolean;
}

/** Values that are changed without a new release. Those without a default are absent until they are set. */
export interface RemoteConfigValues {
  pointsPerShare: number;
  dynamicPrices: boolean;
  showOrderBuilder: boolean;
  showLoyalty: boolean;
  showMemberGetMember: boolean;
  showRebranding: boolean;
  showTip: boolean;
  showGuestCoupon: boolean;
  showWebloyalty: boolean;
  showCheckoutSauces: boolean;
  showNearbyLocationTooltip: boolean;
  showElectronicbill: boolean;
  showDispatchTrack: boolean;
  showDispatchTrackWithExternalDelivery: boolean;
  forceRefreshToken: boolean;
  showSupportCallcenter?: boolean;
  showPasswordless?: boolean;
  showNewCartTabButton?: boolean;
  showCompactCards?: boolean;
}

export interface SettingsState {
  settings: CoreSettings;
  orderSettings: OrderSettings;
  localSettings: LocalSettings;
  remoteConfigValues: RemoteConfigValues;
  // These are set by the first request.
  settingsLoading?: boolean;
  settingsError?: unknown;
  orderSettingsLoading?: boolean;
  orderSettingsError?: unknown;
}
