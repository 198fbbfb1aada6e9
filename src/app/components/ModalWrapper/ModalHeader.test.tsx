import {fireEvent, screen} from '@testing-library/react-native';

import store from '@/store';
import nav from '@/store/nav/actions';
import {getShownRoute, openScreen} from '@test/openScreen';

import {ModalHeader} from './ModalHeader';

const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));

const openCard = (onGoBack: () => void) =>
  openScreen('CheckOrder', () => <ModalHeader onGoBack={onGoBack} shouldShowClose shouldShowGoBack />, {});

it('takes further presses when the first has left the card open', () => {
  const onGoBack = jest.fn();
  openCard(onGoBack);

  press('Volver');
  press('Cerrar');

  expect(onGoBack).toHaveBeenCalledTimes(2);
});

it('takes no second press while the card slides away', () => {
  const onGoBack = jest.fn(() => void store.dispatch(nav.back()));
  openCard(onGoBack);

  press('Volver');
  press('Volver');
  press('Cerrar');

  expect(onGoBack).toHaveBeenCalledTimes(1);
  expect(getShownRoute()?.name).toBe('Menu');
});
