import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {ComponentProps} from 'react';

import store, {creators} from '@/store';
import nav from '@/store/nav/actions';
import {menuItem, menuVariant} from '@test/menuRecords';
import {openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {formatVariants} from '../../products';

import ProductDetail from '.';

const open = (props: ComponentProps<typeof ProductDetail>) => {
  openScreen('Modal', () => <ProductDetail {...props} />, {content: null});
  act(() => void store.dispatch(nav.endTransition()));
};
const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role, {name}));

it('starts with one of the cheapest variant on offer, and confirms the chosen variant and amount', () => {
  const variants = [
    menuVariant(1, 2500, {name: 'Botella'}),
    menuVariant(2, 2000, {name: 'Lata'}),
    menuVariant(3, 10, {name: 'Mini', hidden: true}),
  ];
  const item = menuItem(9, {}, {variants});
  const onPress = jest.fn();
  open({item, variants: formatVariants(item), onPress});
  expect(screen.getByRole('radio', {checked: true})).toHaveTextContent('Lata');
  expect(screen.queryByText('Mini')).toBeNull();
  expect(screen.getByRole('button', {name: 'Quitar una unidad'})).toBeDisabled();

  press('Sumar una unidad');
  press('+ $500', 'radio');
  press(/Agregar por/);

  expect(onPress).toHaveBeenCalledWith({...item, selectedVariantId: 2001, quantity: 2});
});

it("charges only for the units beyond the one that the customer's level makes free", async () => {
  const sauce = menuItem(9, {name: 'Salsa'}, {price: 500});
  const loyaltyBenefits = [{category: 'extra', discount: 100, products: [{id: 9}]}];
  store.dispatch(rawAction('@@LOYALTIES/GET_LOYALTY_LEVELS_SUCCESS', 'loyaltyLevels', [{level: 3, loyaltyBenefits}]));
  store.dispatch(rawAction('@@AUTH/UPDATE_USER_SUCCESS', 'currentUser', {id: 1, loyaltyLevel: 3}));
  open({item: sauce});
  expect(screen.getByRole('button', {name: 'Agregar'})).toBeOnTheScreen();

  press('Sumar una unidad');
  const button = screen.getByRole('button', {name: /Agregar por/});
  await waitFor(() => expect(button).toHaveTextContent('Agregar por$ 500'));
});

it('just adds a product that costs nothing', () => {
  open({item: menuItem(10, {name: 'Cubiertos'}, {price: 0})});
  expect(screen.getByRole('button', {name: 'Agregar'})).toBeOnTheScreen();
});

it('stops selling a product that a reload takes off the menu', () => {
  const {replaceMenu} = creators.menu;
  // A banner may sell what no section shows.
  const water = menuItem(1, {name: 'Agua'}, {hidden: true});
  const cola = menuItem(2, {name: 'Cola'});
  store.dispatch(replaceMenu([water, cola]));
  open({item: water});
  expect(screen.getByRole('button', {name: /Agregar/})).toBeEnabled();

  act(() => void store.dispatch(replaceMenu([cola])));

  expect(screen.getByText('Producto no disponible')).toBeOnTheScreen();
  expect(screen.queryByRole('button', {name: /Agregar/})).toBeNull();
  act(() => void store.dispatch(replaceMenu([])));
});

describe('within an offer', () => {
  const step = {offerId: 4, currentStep: 1, isOrderBuilder: true};
  const product = (id: number, name: string) => ({id, name, menuableId: 10 + id, menuableType: 'Complement' as const});

  it('waits for a choice among variants, and shows what each costs on top of the offer', () => {
    const addCurrentStepItem = jest.fn();
    const variants = [product(1, 'Lata'), {...product(2, 'Botella'), deltaNumber: 500}];
    open({...step, addCurrentStepItem, variants});
    expect(screen.getByRole('button', {name: 'Siguiente'})).toBeDisabled();

    press('+ $500', 'radio');
    press(/Siguiente/);

    expect(addCurrentStepItem).toHaveBeenCalledWith(1, {id: 2, menuableId: 12});
  });

  it('stores the chosen sauce as the product’s side', () => {
    const addCurrentStepItem = jest.fn();
    const item = {...product(5, 'Palitos'), productRequiresSauce: true};
    open({...step, addCurrentStepItem, item, isSelected: true, variants: [product(1, 'Ajo'), product(2, 'Pesto')]});

    press('Pesto', 'radio');
    press('Personalizar');

    expect(addCurrentStepItem).toHaveBeenCalledWith(1, {
      ...item,
      side: {menuableId: 12, menuableType: 'Complement', name: 'Pesto'},
    });
  });
});
