import {openLandingLoyalty} from '@/app/navigation/openLandingLoyalty';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {useTimedSelector} from '@/app/useTimedSelector';
import {MIN_POINTS} from '@/store/loyalties/constants';
import {userLoyaltyMenuCardSelector} from '@/store/loyalties/selectors';
import nav from '@/store/nav/actions';
import {shouldShowLoyalty} from '@/store/settings/flags';
import Star from '@drawings/ic_star.svg';
import Stars from '@drawings/ic_stars.svg';

import {LoyaltyMenuCard} from './LoyaltyMenuCard';
import {PointsCard} from './PointsCard';

/** Invites a visitor to the loyalty programme, and leads a member to their points. */
const MenuLoyaltySection = () => {
  const dispatch = useDispatch();
  const isGuestUser = useSelector(({auth}) => !auth.currentUser);
  const points = useSelector(({auth}) => auth.currentUser?.totalPoints ?? 0);
  const loyaltyLevel = useSelector(({auth}) => auth.currentUser?.loyaltyLevel ?? 0);
  const loyaltyCard = useTimedSelector(userLoyaltyMenuCardSelector);
  const showLoyalty = useFlag(shouldShowLoyalty);

  if (!isGuestUser && points < MIN_POINTS) return null;
  if (loyaltyCard) {
    return (
      <LoyaltyMenuCard
        goToKnowMore={() => dispatch(openLandingLoyalty())}
        goToSignUp={() => dispatch(nav.navigate('SignUp'))}
        loyaltyLevel={loyaltyLevel}
        variant={loyaltyCard}
      />
    );
  }
  return (
    <PointsCard
      icon={showLoyalty ? Stars : Star}
      onPress={() => dispatch(nav.navigate('Points'))}
      title={strings.FORNO_POINTS(points)}
    />
  );
};

export default MenuLoyaltySection;
