import {createSelector} from 'reselect';

import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import {CARD_TYPE} from '@/config/country';
import payment from '@/store/payment/actions';
import {newCard, paymentMethodDataForCards} from '@/store/payment/descriptors';
import {SAVE_CARD_PAYMENT_METHODS} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';

import {MyCardsView} from './MyCardsView';

const ADD_CARD_TILES = SAVE_CARD_PAYMENT_METHODS.includes(CARD_TYPE) ? [newCard] : [];

/** All of them, whatever the selected store accepts. */
const tilesSelector = createSelector([({auth}: RootState) => auth.cards], cards => [
  ...cards.map(card => paymentMethodDataForCards(card)),
  ...ADD_CARD_TILES,
]);

/** The member's saved cards. */
const MyCards = () => {
  const dispatch = useDispatch();
  const tiles = useSelector(tilesSelector);
  const hasNoCards = useSelector(({auth}) => !auth.cards.length);
  const loading = useSelector(({auth}) => auth.cardsLoading);
  const error = useSelector(({auth}) => auth.cardsError);

  const hasFailed = Boolean(error);
  // Once when the screen opens, and once if they fail to load while it is open.
  useBeforePaintEffect(() => dispatch(payment.retryMissingCards()), [dispatch, hasFailed]);

  const select = useStableCallback((key: string) => {
    if (SAVE_CARD_PAYMENT_METHODS.includes(key)) dispatch(payment.addNewCard());
  });
  const deleteCard = useStableCallback((card: CardToDelete) => dispatch(payment.askToDeleteCard(card)));

  return (
    <MyCardsView
      error={error}
      hasNoCards={hasNoCards}
      loading={loading}
      onDeleteCard={deleteCard}
      onRetry={() => dispatch(payment.retryMissingCards())}
      onSelect={select}
      tiles={tiles}
    />
  );
};

export default MyCards;
