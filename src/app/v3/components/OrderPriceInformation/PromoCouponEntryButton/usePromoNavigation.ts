import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {redirectToCheckOrder} from '@/store/auth/userFlowHelpers';
import {shouldShowCouponForGuests} from '@/store/settings/flags';

/** Opens code entry. Where guests can't use codes it opens the sign-in, which returns to the cart review. */
export const usePromoNavigation = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const isLogged = useSelector(isLoggedUserSelector);
  const shouldShowLogInSuggestion = !useFlag(shouldShowCouponForGuests) && !isLogged;

  const goToLogin = () => dispatch(auth.signInHere(redirectToCheckOrder));

  const goToModalCouponEntry = () => navigation.navigate('PromoCouponEntry');

  return {
    shouldShowLogInSuggestion,
    handleNavigationPress: shouldShowLogInSuggestion ? goToLogin : goToModalCouponEntry,
  };
};
