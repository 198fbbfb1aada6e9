import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import store from '@/store';
import cart from '@/store/cart/actions';
import type {Suggestion} from '@/store/cart/types';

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
