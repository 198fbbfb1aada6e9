import {memo} from 'react';

import {openOffer, requireAddress} from '@/app/screens/Home/screens/Menu/openers';
import {formatCardPrice, getItemQuantity} from '@/app/screens/Home/screens/Menu/products';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {cartOfferItemSelector} from '@/store/cart/selectors';
import {isDelivery} from '@/store/delivery/methods';
import {LOYALTY_LEVELS} from '@/store/loyalties/constants';
import type {Promotion} from '@/store/offer/types';

import {LoyaltyOfferCard} from './LoyaltyOfferCard';
import {OfferCard} from './OfferCard';

/** An offer's card. One that is reserved for a loyalty level shows only to members, locked below that level. */
export const OfferMenuItem = memo(({item}: {item: Promotion}) => {
  const dispatch = useDispatch();
  const quantity = useSelector(state => getItemQuantity(cartOfferItemSelector(state, {item})) ?? 0);
  const isLogged = useSelector(isLoggedUserSelector);
  const loyaltyLevel = useSelector(({auth}) => auth.currentUser?.loyaltyLevel ?? LOYALTY_LEVELS.GUEST);
  const isDeliveryType = useSelector(({delivery}) => isDelivery(delivery.deliveryType));

  const level = item.loyaltyLevels?.[0]?.level;
  const buttonPrice = formatCardPrice(item.minPrice ?? item.price);
  const handleAddOffer = () => {
    if (dispatch(requireAddress(item))) dispatch(openOffer(item));
  };
  const card = {item, quantity, handleAddOffer};

  if (level === undefined) {
    const buttonText = item.discount ? strings.DISCOUNT(item.discount) : strings.FROM_PRICE(buttonPrice);
    return <OfferCard {...card} buttonText={buttonText} isDelivery={isDeliveryType} />;
  }
  if (!isLogged) return null;

  return (
    <LoyaltyOfferCard
      {...card}
      buttonPrice={buttonPrice}
      buttonTitle={strings.FROM()}
      isLocked={level > loyaltyLevel}
      level={level}
    />
  );
});
OfferMenuItem.displayName = 'OfferMenuItem';
