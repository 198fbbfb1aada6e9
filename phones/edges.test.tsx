import {render, screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {StyleSheet, TextInput} from 'react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {BottomInset} from '@/app/components/BottomInset';
import {BottomSheet} from '@/app/components/ConnectedDialog/components/BottomSheet';
import {CustomDialog} from '@/app/components/CustomDialog';
import {FormPage} from '@/app/components/FormPage';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {ModalWrapper} from '@/app/components/ModalWrapper';
import {WheelSheet} from '@/app/components/WheelPicker/WheelSheet';
import {ScreenHost} from '@/app/navigation/ScreenHost';
import EditAddress from '@/app/screens/Home/screens/EditAddress';
import {DeleteAccountLayout} from '@/app/screens/Home/screens/Profile/screens/DeleteAccount/DeleteAccountLayout';
import {AddressList} from '@/app/screens/Home/screens/Profile/screens/MyAddresses/components/Addresses/AddressList';
import {MyCardsView} from '@/app/screens/Home/screens/Profile/screens/MyCards/MyCardsView';
import {reduxStore} from '@/store';

const INSETS = {top: 47, right: 0, bottom: 34, left: 0};

const input = <TextInput accessibilityLabel="Cupón" />;
const sheet = (
  <BottomSheet canSwipe onClose={jest.fn()} visible>
    {input}
  </BottomSheet>
);
const card = (children: ReactNode) => <ModalWrapper shouldShowHeader={false}>{children}</ModalWrapper>;

/** The props of the native views around what has this label or text. */
const renderAround = (element: ReactNode, label: string | RegExp = 'Cupón') => {
  render(
    <Provider store={reduxStore}>
      <SafeAreaInsetsContext value={INSETS}>{element}</SafeAreaInsetsContext>
    </Provider>,
  );
  const views = [];
  for (let view = (screen.queryByLabelText(label) ?? screen.getByText(label)).parent; view; view = view.parent) {
    if (typeof view.type === 'string') views.push(view.props);
  }
  return views;
};

it.each([
  [
    'a dialog',
    <CustomDialog key="dialog" onAcceptDialog={jest.fn()}>
      {input}
    </CustomDialog>,
  ],
  ['a sheet', sheet],
  ['a card', card(input)],
])('leaves it to the keyboard library to keep an input in %s above the keyboard', (_name, element) => {
  // The library's mock passes its props on to a view; React Native's own component doesn't.
  expect(renderAround(element).filter(({behavior}) => behavior === 'padding')).toHaveLength(1);
});

it.each([
  ['a sheet', sheet],
  ['a card', card(input)],
  ['a form', <KeyboardAwareScreen key="form">{input}</KeyboardAwareScreen>],
  ['a page with a form', <FormPage key="page">{input}</FormPage>],
  ['a form on a card', card(<KeyboardAwareScreen>{input}</KeyboardAwareScreen>)],
  ['a payment page', <ScreenHost key="web" component={() => input} name="OnlinePayment" routeKey="" />],
])('applies the bottom inset once to %s', (_name, element) => {
  const paddings = renderAround(element).map(({style}) => StyleSheet.flatten(style)?.paddingBottom);

  expect(paddings.filter(Boolean)).toEqual([INSETS.bottom]);
});

it('keeps a wheel clear of the home indicator, although the page below it already is', () => {
  const texts = {accessibilityLabel: 'Hora', cancelTitle: 'Cancelar', confirmTitle: 'Confirmar'};
  const wheel = <WheelSheet {...texts} onCancel={jest.fn()} onConfirm={jest.fn()} options={['13:15']} visible />;
  const views = renderAround(<BottomInset>{wheel}</BottomInset>, 'Confirmar');
  const paddings = views.map(({style}) => StyleSheet.flatten(style)?.paddingBottom);

  expect(paddings.filter(Boolean)).toEqual([INSETS.bottom, INSETS.bottom]);
});

const noop = () => {};
const request = {loading: false, error: null, onRetry: noop};
const list = {title: '', handleError: noop, onAddressClicked: noop, onAddressDeleted: async () => {}};
const cards = {hasNoCards: false, onSelect: noop, onDeleteCard: noop};
const tile = {key: 'card1', name: '···· 4242', isOnline: true, isSelected: false};

it.each([
  ['address', 'Borrar', <AddressList {...request} {...list} key="" addresses={[{id: 1, latitude: 0, longitude: 0}]} />],
  ['card', '···· 4242', <MyCardsView {...request} {...cards} key="" tiles={[tile]} />],
  ['button', /eliminar mi cuenta/, <DeleteAccountLayout key="" loading={false} openDeleteAccountDialog={noop} />],
])('keeps the last %s of a page above the home indicator', (_name, label, element) => {
  const paddings = renderAround(element, label).map(({style}) => StyleSheet.flatten(style)?.paddingBottom);

  expect(paddings).toContain(INSETS.bottom);
});

it('keeps the only way out of the address screen clear of the status bar', () => {
  const views = renderAround(<EditAddress navigation={{} as never} params={{}} />, 'Cerrar');

  expect(views.map(({style}) => StyleSheet.flatten(style)?.marginTop)).toContain(INSETS.top);
});
