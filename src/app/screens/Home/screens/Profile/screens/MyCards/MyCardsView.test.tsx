import {render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {reduxStore} from '@/store';

import {MyCardsView} from './MyCardsView';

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
