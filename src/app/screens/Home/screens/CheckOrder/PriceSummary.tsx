import {strings} from '@/app/screens/Home/screens/PromoCouponEntry/texts';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {OrderPriceInformation} from '@/app/v3/components/OrderPriceInformation';
import cart from '@/store/cart/actions';
import {couponErrorMessageSelector} from '@/store/cart/selectors';
import {shouldUsePinnedDeliverySelector} from '@/store/checkout/selectors';
import {getTotalOfferSavings} from '@/store/offer/helpers';
import {subtotalSelector} from '@/store/payment/selectors';

export const PriceSummary = () => {
  const dispatch = useDispatch();
  const {items, subtotal, delivery, appliedPromos, giftCard, discount, lostCode} = useSelector(
    state => state.cart.prices,
  );
  const subtotalWithTaxes = useSelector(subtotalSelector);
  const shouldUsePinnedDelivery = useSelector(shouldUsePinnedDeliverySelector);
  const couponError = useSelector(couponErrorMessageSelector);

  return (
    <OrderPriceInformation
      clearCouponInfo={() => dispatch(cart.redeemCoupon(''))}
      couponError={couponError ?? (lostCode && strings.LOST_CODE(lostCode))}
      code={appliedPromos[0]?.appliedCoupon?.code || giftCard?.code}
      delivery={delivery}
      discount={discount || Math.min(giftCard?.amount ?? 0, subtotalWithTaxes)}
      shouldUsePinnedDelivery={shouldUsePinnedDelivery}
      subtotal={subtotal}
      totalPromoSaving={getTotalOfferSavings(items)}
    />
  );
};
