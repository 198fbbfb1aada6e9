import {render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import {rawAction} from '@test/rawAction';

import {MyCardsView} from './MyCardsView';

import MyCards from '.';

const RETRY = 'Intentar nuevamente';
const NO_CARDS = 'No tienes tarjetas asociadas';

it.each([
  ['says so when the member has no cards', {}, NO_CARDS, RETRY],
  ['claims nothing while the cards load', {loading: true, error: 'NETWORK_ERROR'}, null, NO_CARDS],
  ['offers to try again when they failed to load', {error: 'NETWORK_ERROR'}, RETRY, NO_CARDS],
])('%s', (_name, request, shown, hidden) => {
  render(
    <Provider store={reduxStore}>
      <MyCardsView
        error={null}
        hasNoCards
        loading={false}
        onDeleteCard={() => {}}
        onRetry={() => {}}
        onSelect={() => {}}
        tiles={[]}
        {...request}
      />
    </Provider>,
  );
  if (shown) expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText(hidden)).toBeNull();
});

it('lists the cards although the selected store takes none', () => {
  store.dispatch(rawAction('@@AUTH/GET_CARDS_SUCCESS', 'cards', [{id: 401, lastDigits: '4242', kind: 'Visa'}]));
  store.dispatch(rawAction('@@DELIVERY/SET_STORE', 'selectedStore', {id: 17, paymentMethods: ['cash']}));
  render(
    <Provider store={reduxStore}>
      <MyCards />
    </Provider>,
  );

  expect(screen.getByText('···· 4242')).toBeOnTheScreen();
});
