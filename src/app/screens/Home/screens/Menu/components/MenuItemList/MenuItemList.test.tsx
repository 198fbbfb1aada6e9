import {act, fireEvent, screen} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {ScrollView} from 'react-native';

import * as iconButton from '@/app/components/IconButton';
import * as loadable from '@/app/components/LoadableImage';
import store, {creators} from '@/store';
import {actions as authActions} from '@/store/auth/actionTypes';
import {actions as cartActions} from '@/store/cart/actionTypes';
import type {CartItem, PromotedProduct} from '@/store/cart/types';
import {actions as deliveryActions} from '@/store/delivery/actionTypes';
import {actions as loyaltyActions} from '@/store/loyalties/actions';
import type {LoyaltyBenefit} from '@/store/loyalties/types';
import type {Picture} from '@/store/menu/types';
import {actions as settingsActions} from '@/store/settings/actions';
import {menuItem, menuVariant, promotion} from '@test/menuRecords';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {CrossSellingProduct} from '../CrossSellingProduct';
import * as image from '../MenuCardImage';
import {MenuCartItems} from '../MenuCartItems';

import {preloadIllustrations} from './MenuSectionHeader';
import type {SectionItem} from './sorting';

import {MenuItemList} from '.';

const {cart, nav, settings} = creators;

beforeAll(async () => {
  preloadIllustrations();
  await MenuCartItems.load();
});

const ADDRESS = {
  textAddress: 'Los Leones 100',
  latitude: -33.4,
  longitude: -70.6,
  region: 'RM',
  commune: 'Providencia',
  googlePlaceId: 'leones',
};

const water = menuItem(1, {name: 'Agua'});
const beer = menuItem(2, {name: 'Cerveza', isAlcohol: true});
const pizza = menuItem(
  3,
  {name: 'Napolitana', category: 'specialty', loyaltyMultiplier: 2},
  {menuableType: 'Pizza', variants: [menuVariant(31, 9000, {size: 'family'})]},
);
const silverOffer = promotion(5, {name: 'Promo plata', price: 5000, loyaltyLevels: [{level: 2}]});

const set = (type: string, target: string, payload: unknown) =>
  act(() => void store.dispatch(rawAction(type, target, payload)));
const setFlags = (flags: object) =>
  act(
    () =>
      void store.dispatch(
        settings.setRemoteConfigValues({show_loyalty: true, show_rebranding: true, show_order_builder: true, ...flags}),
      ),
  );
const setAddress = (address: object | null) => set(authActions.SET_LOGIN_ADDRESS, 'activeAddress', address);
const setCart = (items: CartItem[]) =>
  set(cartActions.UPDATE_CART_PRICES_SUCCESS, 'prices', {...store.getState().cart.prices, items});
const startPricing = () => set(cartActions.UPDATE_CART_PRICES, 'prices', undefined);
const signIn = (loyaltyLevel: number, loyaltyBenefits: Partial<LoyaltyBenefit>[] = []) => {
  set(loyaltyActions.GET_LOYALTY_LEVELS_SUCCESS, 'loyaltyLevels', [{level: loyaltyLevel, loyaltyBenefits}]);
  set(authActions.UPDATE_USER_SUCCESS, 'currentUser', {id: 1, loyaltyLevel});
};

const show = (element: ReactElement) => {
  openScreen('Menu', () => element, {});
  act(() => void store.dispatch(nav.endTransition()));
};
const showSection = (items: SectionItem[], identifier = 'drink') =>
  show(<MenuItemList section={{title: 'Sección', identifier, data: [items]}} />);
const button = (name: string | RegExp) => screen.getByRole('button', {name});
const buttonNames = () => screen.getAllByRole('button').map(({props}) => props.accessibilityLabel as string);

const ROW_HEIGHT = 160;
const VIEWPORT = {width: 320, height: 480};

const picturesOf = (id: number) => [{id, category: 'photo', url: '', thumbnails: {}} as Picture];

/** Reports the layouts and the offset as a device would, and lets the list render its batches. */
const scrollTo = (y: number, rows: number) => {
  const list = screen.UNSAFE_getByType(ScrollView);
  const contentSize = {width: VIEWPORT.width, height: rows * ROW_HEIGHT};
  fireEvent(list, 'layout', {nativeEvent: {layout: VIEWPORT}});
  fireEvent(list, 'contentSizeChange', contentSize.width, contentSize.height);
  fireEvent.scroll(list, {nativeEvent: {contentOffset: {x: 0, y}, contentSize, layoutMeasurement: VIEWPORT}});
  act(() => void jest.advanceTimersByTime(100));
};

beforeEach(() => {
  jest.useFakeTimers({now: new Date('2026-03-10T12:00:00')});
  setFlags({});
  setAddress(ADDRESS);
  set(deliveryActions.SET_STORE, 'selectedStore', {id: 11});
  setCart([]);
  set(authActions.UPDATE_USER_SUCCESS, 'currentUser', null);
  set(settingsActions.GET_SETTINGS_SUCCESS, 'settings', {openingAlcoholTime: '18:00', closingAlcoholTime: '23:00'});
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('a long section', () => {
  it('renders only its first cards', () => {
    showSection(Array.from({length: 200}, (_, id) => menuItem(id, {})));
    expect(buttonNames().length).toBeLessThan(15);
  });

  it.each([
    ['products', (id: number) => menuItem(id, {pictures: picturesOf(id)}), {}],
    ['offers', (id: number) => promotion(id, {pictures: picturesOf(id)}), {show_rebranding: false}],
    ['classic offers', (id: number) => promotion(id, {pictures: picturesOf(id)}), {show_order_builder: false}],
  ])('renders each card once while the customer scrolls to the end and back: %s', (_name, itemOf, flags) => {
    setFlags(flags);
    const renderImage = jest.spyOn(loadable, 'LoadableImage');
    const ids = Array.from({length: 30}, (_, id) => id);
    showSection(ids.map<SectionItem>(itemOf));

    const offsets = ids.map(id => id * ROW_HEIGHT);
    for (const offset of [...offsets, ...[...offsets].reverse()]) scrollTo(offset, ids.length);

    expect(renderImage.mock.calls.map(([{pictures}]) => pictures?.[0]?.id)).toEqual(ids);
  });

  it('re-renders only the card whose product entered the cart', () => {
    const renderImage = jest.spyOn(image, 'MenuCardImage');
    signIn(3, [{category: 'extra', discount: 100, products: [{id: 99}]}]);
    showSection([water, beer, pizza, promotion(4), silverOffer]);
    renderImage.mockClear();

    startPricing();
    expect(button(/^Napolitana/)).toBeDisabled();
    setCart([{menuableId: 1, menuableType: 'Complement', quantity: 11}]);

    expect(screen.getByLabelText('En el carrito: +9')).toBeOnTheScreen();
    expect(renderImage).toHaveBeenCalledTimes(1);
  });

  it('re-renders no button for a price request beneath a sheet', () => {
    showSection([water, beer, pizza]);
    act(() => void store.dispatch(nav.navigate('CheckOrder')));
    const renderButton = jest.spyOn(iconButton, 'IconButton');

    startPricing();
    setCart([]);

    expect(renderButton).not.toHaveBeenCalled();
  });
});

it.each([
  ['a product', [water], /^Agua/, water],
  ['an offer', [promotion(4)], /^Promo 4/, promotion(4)],
  ['the pizza builder', [pizza], 'Arma tu Pizza', {menuable: {category: 'byop'}}],
  ['the halves builder', [pizza], 'Pizza por mitades', {menuable: {category: 'by_halves'}}],
])('asks for an address before %s, and remembers the choice', (_name, items, name, choice) => {
  setAddress(null);
  showSection(items);
  fireEvent.press(button(name));

  expect(getShownRoute()?.name).toBe('EditAddress');
  expect(store.getState().menu.selectedMenuItem).toEqual(choice);
});

describe('products', () => {
  it('shows the hours on alcohol that is not on sale yet, and opens it once it is', () => {
    showSection([beer]);
    expect(screen.getByText('Disponible entre 18:00 - 23:00 hrs.')).toBeOnTheScreen();
    expect(button(/^Cerveza/)).toBeDisabled();
    fireEvent.press(screen.getByText('Cerveza'));
    expect(getShownRoute()?.name).toBe('Menu');

    jest.setSystemTime(new Date('2026-03-10T18:00:00'));
    fireEvent.press(screen.getByText('Cerveza'));
    expect(getShownRoute()?.name).toBe('Modal');
  });

  it('shows the hours when alcohol is pressed after they have ended', () => {
    jest.setSystemTime(new Date('2026-03-10T23:00:00'));
    showSection([beer]);
    expect(screen.queryByText(/^Disponible/)).toBeNull();

    jest.setSystemTime(new Date('2026-03-10T23:01:00'));
    fireEvent.press(button(/^Cerveza/));

    expect(screen.getByText(/^Disponible/)).toBeOnTheScreen();
    expect(getShownRoute()?.name).toBe('Menu');
  });

  it.each([false, true])(
    "tags a member's discount and multiplier while the programme is shown (compact: %s)",
    compact => {
      setFlags({show_compact_cards: compact});
      showSection([pizza]);
      expect(screen.queryByText('X2')).toBeNull();

      signIn(2, [{category: 'pizza', discount: 20, pizzaSize: 'family', products: [{id: 3}]}]);
      expect(screen.getByText('20% OFF en Familiar')).toBeOnTheScreen();
      expect(screen.getByText('X2')).toBeOnTheScreen();

      setFlags({show_compact_cards: compact, show_loyalty: false});
      expect(screen.queryByText(/OFF|X2/)).toBeNull();
    },
  );

  it('offers the free extra until one is in the cart', () => {
    signIn(3, [{category: 'extra', discount: 100, products: [{id: 1}]}]);
    showSection([water], 'extra');
    expect(screen.getByText('Elige 1 gratis')).toBeOnTheScreen();
    expect(buttonNames()).toEqual(['Agua, GRATIS']);

    setCart([{menuableId: 1, menuableType: 'Complement', quantity: 1}]);
    expect(screen.queryByText(/gratis/i)).toBeNull();
  });

  it.each([
    ['at once', water, false, 1],
    ['unless it is alcohol outside its hours', beer, false, 0],
    ['unless the cart is being priced', water, true, 0],
  ])('adds a cross-selling product %s', (_case, item, isPricing, additions) => {
    store.dispatch(rawAction(cartActions.SET_CART_LOADING, 'pricesLoading', isPricing));
    const addItemToCart = jest.spyOn(cart, 'addItemToCart').mockReturnValue(jest.fn());
    const crossSellingItem = {
      id: 1,
      menuable_id: item.menuableId,
      menuable_type: item.menuableType,
      name: 'Con tu pizza',
      price: 900,
    };
    const promoted: PromotedProduct = {
      ...item,
      crossSellingItem,
      discount: 15,
      isPromotedProduct: true,
      isAddedPromotedProduct: false,
    };
    show(<CrossSellingProduct item={promoted} />);
    expect(screen.getByRole('button')).toHaveTextContent(/15% OFF.*Con tu pizza.*\$ 900/);

    fireEvent.press(screen.getByRole('button'));
    expect(addItemToCart).toHaveBeenCalledTimes(additions);
    expect(getShownRoute()?.name).toBe('Menu');
  });
});

describe('offers', () => {
  it('shows loyalty offers to members alone, first, and locked below their level', () => {
    showSection([promotion(4, {discount: 15}), silverOffer]);
    expect(buttonNames()).toEqual(['Promo 4, 15% de Descuento']);

    signIn(1);
    expect(buttonNames()).toEqual(['Promo plata, Desde $ 5.000', 'Promo 4, 15% de Descuento']);
    fireEvent.press(screen.getByText('EXCLUSIVO NIVEL PLATA'));
    fireEvent.press(button(/^Promo plata/));
    expect(getShownRoute()?.name).toBe('Menu');

    signIn(3);
    fireEvent.press(button(/^Promo plata/));
    expect(getShownRoute()).toMatchObject({name: 'OrderBuilder', params: {offerId: 5, currentStep: 0}});
  });

  it('opens the selected variant without an address while the order builder is off', () => {
    setFlags({show_order_builder: false});
    setAddress(null);
    showSection([promotion(4, {price: 7000, variants: [promotion(4), promotion(6)], selectedPromotionVariantId: 6})]);
    fireEvent.press(button('Promo 4, Desde $ 7.000'));

    expect(getShownRoute()).toMatchObject({name: 'MakeYourOfferStep', params: {offerId: 6}});
  });

  it("edits a loyalty offer's lines under its card", () => {
    const groupProducts = [
      {
        offerGroupId: 1,
        menuableId: 31,
        menuableType: 'PizzaVariant' as const,
        name: 'Napolitana',
        total: 9500,
        subtotal: 9000,
      },
    ];
    const line: CartItem = {offerId: 5, offerType: 'Offer', name: 'Promo plata', quantity: 1, groupProducts};
    const addCartItem = jest.spyOn(cart, 'addCartItem').mockReturnValue(() => new Promise(() => {}));
    const removeCartItem = jest.spyOn(cart, 'removeCartItem').mockReturnValue(jest.fn());
    signIn(2);
    setCart([{menuableId: 1, menuableType: 'Complement', quantity: 1}, line]);
    showSection([silverOffer]);
    expect(screen.getByText('$ 500')).toBeOnTheScreen();

    fireEvent.press(button('Quitar una unidad'));
    expect(removeCartItem).not.toHaveBeenCalled();
    fireEvent.press(button('Personalizar'));
    expect(getShownRoute()).toMatchObject({
      name: 'OrderBuilder',
      params: {cartIndex: 1, isModify: true, groupProducts},
    });

    fireEvent.press(button('Sumar una unidad'));
    expect(addCartItem).toHaveBeenCalledWith(expect.objectContaining(line));
  });
});
