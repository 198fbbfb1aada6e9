import {act} from '@testing-library/react-native';

import store, {creators} from '@/store';
import {actions} from '@/store/menu/actions';
import {menuItem} from '@test/menuRecords';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {useReplay} from './useReplay';

const {delivery, menu, nav} = creators;

const address = {textAddress: 'Central 742', latitude: -33, longitude: -70, region: '', commune: '', googlePlaceId: ''};
const water = (name: string) => menuItem(2, {name});

const put = (...action: Parameters<typeof rawAction>) => act(() => void store.dispatch(rawAction(...action)));
const setAddress = (value: object) => put('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', value);
const setStore = (value: object) => put('@@DELIVERY/SET_STORE', 'selectedStore', value);
const setMenu = (name: string) => put(`${actions.GET_MENU_BY_MENU_ID}_SUCCESS`, 'menuList', [water(name)]);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const openedProduct = () =>
  (getShownRoute()?.params?.wrapperModalProps as {accessibilityLabel?: string})?.accessibilityLabel;

const Menu = () => {
  useReplay();
  return null;
};

beforeEach(() => {
  jest.useFakeTimers();
  setAddress({});
  setStore({id: 11});
  setMenu('Agua de la tienda anterior');
  store.dispatch(menu.setSelectedMenuItem(water('Agua')));
  openScreen('Menu', Menu, {});
});
afterEach(() => jest.useRealTimers());

it('opens the remembered product once, a second after the address and its menu are both there', () => {
  wait(5000);
  expect(openedProduct()).toBeUndefined();

  setMenu('Agua');
  setAddress(address);
  wait(1000);
  expect(openedProduct()).toBe('Agua');

  act(() => void store.dispatch(nav.back()));
  setMenu('Agua');
  wait(5000);
  expect(openedProduct()).toBeUndefined();
});

it("never opens the former store's product while the menu is loading or has failed to load", () => {
  put(actions.GET_MENU_BY_MENU_ID, 'menuList');
  setAddress(address);
  wait(5000);
  put(`${actions.GET_MENU_BY_MENU_ID}_FAILURE`, 'menuList', 'TIMEOUT_ERROR');
  wait(5000);
  expect(openedProduct()).toBeUndefined();

  setMenu('Agua');
  wait(1000);
  expect(openedProduct()).toBe('Agua');
});

it('waits for a store, and for the address screen to close, when the saved address has none', () => {
  put('@@DELIVERY/CLEAR_VALUE', 'selectedStore');
  setMenu('Agua');
  setAddress(address);
  wait(5000);
  act(() => store.dispatch(delivery.beginChoice()));
  setStore({id: 11});
  wait(5000);
  expect(openedProduct()).toBeUndefined();

  act(() => store.dispatch(delivery.endChoice()));
  wait(1000);
  expect(openedProduct()).toBe('Agua');
});

it('opens the product only when the address screen has closed', () => {
  setMenu('Agua');
  act(() => void store.dispatch(nav.navigate('EditAddress', {})));
  setAddress(address);
  wait(5000);
  expect(getShownRoute()?.name).toBe('EditAddress');

  act(() => void store.dispatch(nav.back()));
  wait(1000);
  expect(openedProduct()).toBe('Agua');
});

it('drops the product when the customer opens something else first', () => {
  setAddress(address);
  wait(500);
  act(() => void store.dispatch(nav.navigate('CheckOrder')));
  wait(5000);
  act(() => void store.dispatch(nav.back()));
  wait(5000);
  expect(getShownRoute()?.name).toBe('Menu');
});

it('drops the product when the customer comes back without an address', () => {
  act(() => void store.dispatch(nav.navigate('EditAddress', {})));
  act(() => void store.dispatch(nav.back()));

  setAddress(address);
  wait(5000);
  expect(openedProduct()).toBeUndefined();
});
