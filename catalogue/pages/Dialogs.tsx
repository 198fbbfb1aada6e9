import {useCallback, useEffect, useState} from 'react';
import {ScrollView, StyleSheet, TextInput} from 'react-native';

import {ConnectedDialog} from '@/app/components/ConnectedDialog';
import {BottomSheet, DEFAULT_TIMING} from '@/app/components/ConnectedDialog/components/BottomSheet';
import {CustomDialog} from '@/app/components/CustomDialog';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {useDispatch} from '@/app/useDispatch';
import dialog from '@/store/dialog/actions';
import {getDialog} from '@/store/dialog/catalogue';
import type {DialogDescriptor} from '@/store/dialog/types';

import {Example} from '../Example';

const ignore = () => {};

const TOPPINGS = Array.from({length: 60}, (_value, index) => `Ingrediente ${index + 1}`);

const Sheet = () => {
  const [isMounted, setIsMounted] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const close = useCallback(() => setIsOpen(false), []);

  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => setIsMounted(false), DEFAULT_TIMING);
    return () => clearTimeout(timer);
  }, [isOpen]);

  const open = () => {
    setIsMounted(true);
    setIsOpen(true);
    setAtTop(true);
  };

  return (
    <>
      <IconButton onPress={open} small secondary title="Armar" />
      {isMounted && (
        <BottomSheet canSwipe={isAtTop} onClose={close} visible={isOpen}>
          <Text center mHeading style={{padding: 16}}>
            Arma tu pizza
          </Text>
          <ScrollView onScroll={({nativeEvent}) => setAtTop(nativeEvent.contentOffset.y <= 0)} scrollEventThrottle={16}>
            {TOPPINGS.map(topping => (
              <Text center key={topping}>
                {topping}
              </Text>
            ))}
          </ScrollView>
          <IconButton large onPress={close} primary style={{margin: 16}} title="Listo" />
        </BottomSheet>
      )}
    </>
  );
};

const Form = () => {
  const [isOpen, setIsOpen] = useState(false);
  const [name, setName] = useState('');
  const close = () => setIsOpen(false);

  return (
    <>
      <IconButton onPress={() => setIsOpen(true)} small secondary title="Escribir" />
      <CustomDialog
        closeOnOverlayPress
        disableButton={!name}
        onAcceptDialog={close}
        onRequestClose={close}
        title="¿Cómo te llamas?"
        visible={isOpen}
      >
        <TextInput accessibilityLabel="Nombre" autoFocus onChangeText={setName} style={styles.field} value={name} />
      </CustomDialog>
    </>
  );
};

const LONG_MESSAGE = 'Algunos elementos presentes en la orden no están disponibles. '.repeat(12);

const simple: Record<string, () => DialogDescriptor> = {
  onFailure: () => getDialog('onFailure')('No pudimos completar tu pedido. Vuelve a intentarlo en unos minutos.'),
  'onFailure long': () => getDialog('onFailure')(LONG_MESSAGE),
  guestLoginDialog: () => getDialog('guestLoginDialog')(ignore),
  logGuestUserWithCart: () => getDialog('logGuestUserWithCart')({redirect: ignore}),
  simpleDialog: () => getDialog('simpleDialog')('Ya existe un usuario con ese teléfono.'),
  couponSteps: () => getDialog('couponSteps'),
  updateApp: () => getDialog('updateApp')(),
  'updateApp forced': () => getDialog('updateApp')(true),
  topOrderItemsAdded: () => getDialog('topOrderItemsAdded'),
  activeOrder: () => getDialog('activeOrder')({}, {}),
  deleteAccount: () => getDialog('deleteAccount')(),
  obRemoveItem: () => getDialog('obRemoveItem')(ignore, {name: 'Pizza Napolitana Familiar'}),
  exitWithoutEnteringAddress: () => getDialog('exitWithoutEnteringAddress')(),
};

const others: Record<string, () => DialogDescriptor> = {
  loading: () => getDialog('loading'),
  loadingOrderCreated: () => getDialog('loadingOrderCreated'),
  orderCreated: () => getDialog('orderCreated')({isOnline: false}),
  fornoPointGuest: () => getDialog('fornoPointGuest'),
  paymentCheck: () => getDialog('paymentCheck'),
  paymentError: () => getDialog('paymentError')('insufficient_funds'),
  creatingOrder: () => getDialog('creatingOrder'),
  creatingOrderError: () => getDialog('creatingOrderError')('El pago no fue autorizado.'),
  deleteCard: () => getDialog('deleteCard')({name: '···· 4242', onAcceptDialog: ignore}),
  requestCVC: () => getDialog('requestCVC')({onAcceptDialog: ignore}),
  requestGuestCardDetails: () => getDialog('requestGuestCardDetails')({onAcceptDialog: ignore}),
  requestIdentificationCard: () => getDialog('requestIdentificationCard')({onAcceptDialog: ignore}),
};

const LINES = [
  {name: 'Napolitana', variantName: 'Familiar, Tradicional', quantity: 2, total: 25980},
  {name: 'Rollitos de Pepperoni con salsa de ajo y queso', quantity: 1, total: 4990},
  {name: 'Cola', variantName: '1,5 L', quantity: 3, total: 5970},
  {name: 'Brownie', quantity: 1, total: 2990},
];

const cartDialogs: Record<string, () => DialogDescriptor> = {
  missingItems: () => getDialog('missingItems')({type: 'itemsUnavailable', missingItems: LINES, cartItems: LINES}),
  noItemsLeft: () => getDialog('missingItems')({type: 'itemsUnavailable', missingItems: LINES, cartItems: []}),
  'noItemsLeft repeated': () => getDialog('missingItems')({type: 'repeatOrder', missingItems: LINES, cartItems: []}),
  blockedItems: () => getDialog('blockedItems')({missingItems: LINES, cartItems: []}),
  'blockedItems one': () => getDialog('blockedItems')({missingItems: LINES.slice(0, 1), cartItems: []}),
};

const Openers = ({dialogs}: {dialogs: typeof simple}) => {
  const dispatch = useDispatch();
  return Object.entries(dialogs).map(([name, make]) => (
    <IconButton key={name} onPress={() => dispatch(dialog.showDialog(make()))} small secondary title={name} />
  ));
};

const Queue = () => {
  const dispatch = useDispatch();
  const queue = () => dispatch(dialog.showDialogs([getDialog('couponSteps'), getDialog('topOrderItemsAdded')]));
  return <IconButton onPress={queue} small secondary title="Two in a row" />;
};

const Dialogs = () => (
  <>
    <Example name="Messages">
      <Openers dialogs={simple} />
    </Example>
    <Example name="Others">
      <Openers dialogs={others} />
    </Example>
    <Example name="Cart">
      <Openers dialogs={cartDialogs} />
    </Example>
    <Example name="Queue">
      <Queue />
    </Example>
    <Example name="CustomDialog">
      <Form />
    </Example>
    <Example name="BottomSheet">
      <Sheet />
    </Example>
    <ConnectedDialog />
  </>
);

export default Dialogs;

const styles = StyleSheet.create({
  field: {alignSelf: 'stretch', height: 44, paddingHorizontal: 8, borderWidth: 1, borderRadius: 4},
});
