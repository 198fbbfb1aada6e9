import {useEffect} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import payment from '@/store/payment/actions';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {courierSelector, getExternalDeliveryCashLimit} from '@/store/payment/selection';
import {
  availableCardsSelector,
  availableStorePaymentMethodSelector,
  SAVE_CARD_PAYMENT_METHODS,
} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';

import {PaymentMethodsView} from './PaymentMethodsView';

/** Uber Direct's limit removes cash too, but without a notice. */
const peyaCashLimitCondition = (state: RootState) =>
  getExternalDeliveryCashLimit(state) && courierSelector(state).isPedidosYa;

const select = (state: RootState) => ({
  methods: availableStorePaymentMethodSelector(state),
  cards: availableCardsSelector(state),
  isAboveCashLimit: peyaCashLimitCondition(state),
  isMember: isLoggedUserSelector(state),
});

/** Chooses how the order is paid, and adds or deletes saved cards. */
const PaymentMethods = ({navigation}: ScreenProps<'ModalPaymentMethods'>) => {
  const dispatch = useDispatch();
  const hasLeft = useHasLeftScreen();
  const {isMember, ...offer} = useSelectorWhileOpen(select);
  const hasFailed = useSelector(({auth}) => Boolean(auth.cardsError));

  // Once when the screen opens, and once if they fail to load while it is open.
  useEffect(() => dispatch(payment.retryMissingCards()), [dispatch, hasFailed]);

  const choose = useStableCallback((key: string) => {
    if (hasLeft) return;
    if (SAVE_CARD_PAYMENT_METHODS.includes(key)) {
      dispatch(payment.addNewCard(key));
      return;
    }
    dispatch(payment.updatePaymentMethod(key));
    // Only a member's new Ingenico card can be saved with the payment.
    if (!isMember || key !== PAYMENT_METHODS.INGENICO) dispatch(payment.tokenizeCard(false));
    navigation.goBack();
  });

  const deleteCard = useStableCallback((card: CardToDelete) => dispatch(payment.askToDeleteCard(card)));

  return (
    <PaymentMethodsView
      {...offer}
      onDeleteCard={deleteCard}
      onSelect={choose}
      updateGestureResponseDistance={gestureResponseDistance => navigation.setParams({gestureResponseDistance})}
    />
  );
};

export default PaymentMethods;
