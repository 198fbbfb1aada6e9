import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store from '@/store';
import {actionsOf} from '@/store/actionsOf';
import cart from '@/store/cart/actions';
import type {Suggestion} from '@/store/cart/types';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';
import {actions as settingsActions} from '@/store/settings/actions';
import type {RootState} from '@/store/types';

import {UpsellingItem} from './UpsellingItem';

const brownie: Suggestion = {
  id: 1,
  menuableId: 230,
  menuableType: 'Complement',
  menuable: {name: 'Brownie'},
  variants: [],
};

it.each([
  [true, [[expect.objectContaining({menuableId: 230, quantity: 1, withLoyalty: false})]]],
  [false, []],
])('adds a suggestion for money and closes only if it is on the menu: %s', (isEnabled, additions) => {
  const add = jest
    .spyOn(cart, 'addSuggestedItemToCart')
    .mockClear()
    .mockReturnValue(async () => true);
  const close = jest.fn();
  render(
    <Provider store={store}>
      <UpsellingItem item={{...brownie, isEnabled, withLoyalty: true}} toggleModal={close} />
    </Provider>,
  );

  fireEvent.press(screen.getByRole('button', {name: /Brownie/}));

  expect(add.mock.calls).toEqual(additions);
  expect(close).toHaveBeenCalledTimes(additions.length);
});

it.each([
  ['asks for the age first', '00:00', '23:59', 'Modal'],
  ['names the hours outside them', '24:00', '24:30', 'Menu'],
])('adds no alcohol, and %s', (_name, openingAlcoholTime, closingAlcoholTime, route) => {
  const add = jest.spyOn(cart, 'addSuggestedItemToCart').mockClear();
  const payload = {openingAlcoholTime, closingAlcoholTime};
  store.dispatch(actionsOf<RootState['settings']>().update(settingsActions.GET_SETTINGS_SUCCESS, payload));
  store.dispatch(nav.reset('Home'));
  render(
    <Provider store={store}>
      <UpsellingItem
        item={{...brownie, isEnabled: true, menuable: {name: 'Cerveza', isAlcohol: true}}}
        toggleModal={jest.fn()}
      />
    </Provider>,
  );

  fireEvent.press(screen.getByRole('button', {name: /Cerveza/}));

  expect(add).not.toHaveBeenCalled();
  expect(getCurrentRouteName(store.getState().nav)).toBe(route);
  expect(screen.queryAllByText(/24:30/)).toHaveLength(route === 'Menu' ? 1 : 0);
});
