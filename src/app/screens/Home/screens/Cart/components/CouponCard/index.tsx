import {memo} from 'react';

import {Text} from '@/app/components/Text';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {redirectToCart} from '@/store/auth/userFlowHelpers';
import {shouldShowCouponForGuests} from '@/store/settings/flags';

import {strings} from '../../texts';
import {CheckoutCard} from '../CheckoutCard';

import {CouponForm} from './CouponForm';
import {GuestCouponLogin} from './GuestCouponLogin';

/** Where the customer enters a coupon or a gift card, or learns why they can't. */
export const CouponCard = memo(function CouponCard() {
  const dispatch = useDispatch();
  const isLogged = useSelector(isLoggedUserSelector);
  const {hasGiftCardsInCart} = usePaymentMethodValid();
  const isOpenToGuests = useFlag(shouldShowCouponForGuests);

  if (hasGiftCardsInCart) {
    return (
      <CheckoutCard>
        <Text xxsBody grey300>
          {strings.COUPON_DISABLED()}
        </Text>
      </CheckoutCard>
    );
  }

  return (
    <CheckoutCard title={strings.DISCOUNT_COUPON()}>
      {isLogged || isOpenToGuests ? (
        <CouponForm />
      ) : (
        <GuestCouponLogin onPress={() => dispatch(auth.signInHere(redirectToCart))} />
      )}
    </CheckoutCard>
  );
});
