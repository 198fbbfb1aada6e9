import {useEffect} from 'react';
import {StyleSheet} from 'react-native';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {openLandingLoyalty} from '@/app/navigation/openLandingLoyalty';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {colors} from '@/app/styles';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {useFlag} from '@/app/useFlag';
import {usePullToRefresh} from '@/app/usePullToRefresh';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {useWaiting} from '@/app/useWaiting';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import loyaltyActions from '@/store/loyalties/actions';
import type {Loyalty} from '@/store/loyalties/types';
import {shouldShowLoyalty} from '@/store/settings/flags';
import type {RootState} from '@/store/types';

import {LoyaltyLevelsView} from './LoyaltyLevelsView';
import {PointsView} from './PointsView';
import {loadPoints, loadStanding} from './loadPoints';
import {redeem} from './redeem';
import {useGuestInvitation} from './useGuestInvitation';

const isCartLoading = ({cart}: RootState) => cart.pricesLoading;

/** The customer's points, and the products that they buy. */
const Points = () => {
  const dispatch = useDispatch();
  const isLoggedUser = useSelector(isLoggedUserSelector);
  const storeId = useSelector(({delivery}) => delivery.selectedStore?.id);
  const userPoints = useSelector(state => state.loyalties.unconfirmedPoints);
  const {loyaltiesList, closestToRedeem} = useSelector(state => state.loyalties.loyalties);
  const loading = useSelector(state => state.loyalties.loyaltiesLoading);
  const hasError = useSelector(state => Boolean(state.loyalties.loyaltiesError));
  const isFocused = useIsFocused();
  // Most price requests come from another tab or a sheet over this one, where no product can be pressed.
  const cartLoading = useWaiting(isCartLoading) && isFocused;
  const showsLevels = useFlag(shouldShowLoyalty);
  const {refreshed, onRefresh} = usePullToRefresh(() => dispatch(loadPoints()), storeId);
  useGuestInvitation();

  // Each store has products of its own.
  const hasRequested = useBeforePaintEffect(() => {
    void dispatch(loyaltyActions.getLoyalties());
  }, [dispatch, isLoggedUser, storeId]);
  // Since the last visit, an order may have brought points.
  useEffect(() => {
    if (isFocused) void dispatch(loadStanding());
  }, [dispatch, isFocused, isLoggedUser]);

  // The cart may have its new price, and take the next reward, before the second half of a double press.
  const {guard, isGuarding} = useDoublePressGuard();
  const onRedeemProduct = useStableCallback((product: Loyalty) => {
    if (isGuarding) return;
    guard();
    dispatch(redeem(product));
  });
  const onKnowMore = useStableCallback(() => dispatch(openLandingLoyalty({styleContent: styles.landing})));

  if (hasError && !loading) return <NetworkErrorView handleConnectivity={() => dispatch(loadPoints())} />;

  const view = {
    userPoints,
    loyalties: loyaltiesList,
    closestToRedeem,
    loading,
    cartLoading,
    handleRefresh: onRefresh,
    onRedeemProduct,
  };
  return (
    <LoadingWrapper loading={loading || !hasRequested} refreshed={refreshed && !hasError}>
      {showsLevels ? <LoyaltyLevelsView {...view} onKnowMore={onKnowMore} /> : <PointsView {...view} />}
    </LoadingWrapper>
  );
};

export default Points;

const styles = StyleSheet.create({landing: {borderTopWidth: 1, borderTopColor: colors.lightGray}});
