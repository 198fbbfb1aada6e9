import {memo, useEffect} from 'react';

import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import offer from '@/store/offer/actions';
import {appliedPromoSelector} from '@/store/offer/applyPromo';
import {hasCheckedPromos} from '@/store/offer/promoLines';

import {AppliedPromo} from './AppliedPromo';
import {SuggestedPromos} from './SuggestedPromos';

/** The promotions that the cart's products qualify for, or the one that the customer has applied. */
export const PromoSelling = memo(function PromoSelling() {
  const dispatch = useDispatch();
  const lines = useSelector(getItems);
  const suggestions = useSelector(({cart}) => cart.suggestivePromo);
  const pricesLoading = useSelector(({cart}) => cart.pricesLoading);
  const applied = useSelector(appliedPromoSelector);
  const promotions = useSelector(({offer}) => offer.promosToRender);
  const isReloading = useSelector(({cart}) => cart.suggestivePromoLoading);
  const isVisible = promotions.length > 0;

  useBeforePaintEffect(() => {
    void dispatch(cart.getSuggestivePromo());
  }, [dispatch, lines]);
  useBeforePaintEffect(() => {
    dispatch(offer.preparePromos());
  }, [dispatch, lines, suggestions, applied]);

  useEffect(() => {
    if (isVisible && !isReloading) dispatch(offer.logView());
  }, [dispatch, isVisible, isReloading]);

  // The block stays while it reloads after each edit, or the lines under it would jump between two presses.
  if (!isVisible) return null;
  return hasCheckedPromos(promotions) ? (
    <AppliedPromo disabled={pricesLoading} onUndo={() => void dispatch(offer.undoPromo())} />
  ) : (
    <SuggestedPromos
      // Only other promotions unfold a list that the customer has folded.
      key={promotions.map(({id}) => id).join()}
      disabled={pricesLoading || isReloading}
      promotions={promotions}
      onApply={promotion => dispatch(offer.applyPromo(promotion))}
    />
  );
});
