import {useCallback, useEffect} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import menu from '@/store/menu/actions';
import type {ParamsOf} from '@/store/nav/params';
import offerActions from '@/store/offer/actions';

import {PromotionsCarousel} from './PromotionsCarousel';

/** The store's promotions, which the menu has loaded. They always open in the classic steps. */
const Promotions = ({navigation}: ScreenProps<'Promotions'>) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const promotions = useSelector(({offer}) => offer.promotions);

  useEffect(() => {
    if (isFocused) dispatch(menu.resetProductMakers());
  }, [dispatch, isFocused]);

  const changeSelectedVariant = useCallback(
    (id: number, variantId: number) => void dispatch(offerActions.changePromotionVariant(id, variantId)),
    [dispatch],
  );
  const navigateOffers = useCallback(
    (params: ParamsOf<'MakeYourOfferStep'>) => navigation.navigate('MakeYourOfferStep', params),
    [navigation],
  );

  return (
    <PromotionsCarousel
      changeSelectedVariant={changeSelectedVariant}
      navigateOffers={navigateOffers}
      promotions={promotions}
    />
  );
};

export default Promotions;
