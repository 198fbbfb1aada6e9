import {snakeCase} from '@/utils/keys';

import {store} from '../access';
import {isLoggedUserSelector} from '../auth/selectors';

import type {RemoteConfigValues} from './types';

type Flag = {
  [Key in keyof RemoteConfigValues]-?: NonNullable<RemoteConfigValues[Key]> extends boolean ? Key : never;
}[keyof RemoteConfigValues];

const isOn = (flag: Flag) => !!store.getState().settings.remoteConfigValues?.[flag];

export const shouldShowOrderBuilder = () => isOn('showOrderBuilder');
export const shouldShowLoyalty = () => isOn('showLoyalty');
export const shouldShowMemberGetMember = () => isOn('showMemberGetMember') && isLoggedUserSelector(store.getState());
export const shouldShowRebranding = () => isOn('showRebranding');
export const shouldShowCouponForGuests = () => isOn('showGuestCoupon');
export const shouldShowDynamicPrices = () => isOn('dynamicPrices');
export const shouldShowTip = () => isOn('showTip');
export const shouldShowWebloyalty = () => isOn('showWebloyalty');
export const shouldShowCheckoutSauces = () => isOn('showCheckoutSauces');
export const showSupportCallcenter = () => isOn('showSupportCallcenter');
export const showNearbyLocationTooltip = () => isOn('showNearbyLocationTooltip');
export const shouldShowPasswordless = () => isOn('showPasswordless');
export const showElectronicbill = () => isOn('showElectronicbill');
export const shouldShowNewCartTabButton = () => isOn('showNewCartTabButton');
export const shouldShowCompactCards = () => isOn('showCompactCards');

const ON_THE_WAY = ['prepared', 'in_transit'];

/** Whether the customer can follow this order on the courier's own page. */
export const shouldShowDispatchTrack = (orderStatus?: string | null, deliveryCompany?: string | null) =>
  isOn('showDispatchTrack') &&
  ON_THE_WAY.includes(orderStatus ?? '') &&
  snakeCase(deliveryCompany ?? '') === 'dispatch_track';
