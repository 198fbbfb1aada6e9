import {getCodeToSend} from '../cart/code';
import {isHotspot, isPointDeliveryType} from '../delivery/methods';
import {shouldShowCheckoutSauces} from '../settings/flags';

import {denormalizeOrder} from './normalisers';
import type {OrderPayload} from './types';

/** The back end knows a hotspot as a delivery, and a hand-over to the car as a pick-up, each with a `hotspotId`. */
const getDestination = ({deliveryData: {dispatchMethod, selectedPointDelivery}, address}: OrderPayload) => {
  if (isPointDeliveryType(dispatchMethod)) {
    return {
      userAddress: selectedPointDelivery.store?.textAddress,
      dispatchMethod: isHotspot(dispatchMethod) ? 'qz_delivery' : 'in_store',
      dispatchNote: null,
      apartmentDetails: null,
      deliveryLatitude: null,
      deliveryLongitude: null,
      hotspotId: selectedPointDelivery.store?.hotspotId,
    };
  }
  return {
    userAddress: address.textAddress,
    dispatchMethod,
    dispatchNote: address.dispatchNote,
    apartmentDetails: address.apartmentDetails,
    deliveryLatitude: address.latitude,
    deliveryLongitude: address.longitude,
    hotspotId: null,
  };
};

const getCode = ({coupon: code, giftCardItems}: OrderPayload) => {
  if (giftCardItems.length > 0) return {};
  const {coupon, giftCard} = getCodeToSend(code, []);
  return coupon ? {coupon: {code: coupon}} : {giftCardCode: giftCard};
};

/** The body of the request that creates an order. */
export const getOrderBody = (payload: OrderPayload) => {
  const {user, deliveryData} = payload;
  const {hotspotId, ...destination} = getDestination(payload);
  return denormalizeOrder({
    order: {
      userPhone: user.phone,
      userEmail: user.email,
      userName: user.name,
      ...destination,
      storeId: deliveryData.storeId,
      itemsAttributes: payload.items,
      giftCardItemsAttributes: payload.giftCardItems,
      offerItemsAttributes: payload.offerItems,
      paymentMethod: payload.paymentMethod,
      companyId: payload.companyId,
      hotspotId,
      tip: payload.tip,
      ...getCode(payload),
      acceptPoll: payload.acceptPoll,
      privacyPolicies: payload.privacyPolicies,
      nif: payload.nif || undefined,
      freeGarlicSauces: shouldShowCheckoutSauces() ? payload.freeGarlicSauces : undefined,
    },
    requestedTime: deliveryData.requestedTime || undefined,
  });
};
