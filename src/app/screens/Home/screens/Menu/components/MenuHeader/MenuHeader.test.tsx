import {act, fireEvent, screen} from '@testing-library/react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';

import store from '@/store';
import cart from '@/store/cart/actions';
import nav from '@/store/nav/actions';
import {ALWAYS, slotIn} from '@test/businessHours';
import {openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {MenuHeader} from '.';

/** A place this many kilometres north of the address. */
const north = (km: number) => ({latitude: km / 111 - 33, longitude: -70});

const address = {textAddress: 'Central 742', region: '', commune: '', googlePlaceId: '', ...north(0)};
const homeDelivery = {
  deliveryType: 'qz_delivery',
  selectedStore: {...ALWAYS, name: 'Centro', deliveryWaitTime: 35, pickUpWaitTime: 15, coordinate: north(2)},
  selectedPointDelivery: {},
  currentCoordinates: {},
  pointDeliveryStores: [],
};

type Changes = Partial<Record<keyof typeof homeDelivery | 'activeAddress', unknown>>;

const put = ({activeAddress = address, ...delivery}: Changes) => {
  store.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', activeAddress));
  for (const [key, value] of Object.entries({...homeDelivery, ...delivery})) {
    store.dispatch(rawAction('@@DELIVERY/SET_DISPATCH_METHOD', key, value));
  }
};
const Header = () => (
  <SafeAreaInsetsContext value={{top: 0, right: 0, bottom: 0, left: 0}}>
    <MenuHeader />
  </SafeAreaInsetsContext>
);
const settle = () => act(() => void store.dispatch(nav.endTransition()));
const show = (changes: Changes) => {
  put(changes);
  openScreen('Menu', Header, {});
  settle();
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[Changes, string, string]>([
  [{activeAddress: {}}, 'Delivery ·', 'Ingrese su dirección'],
  [{}, 'Delivery · 35 min aprox', 'Central 742'],
  [{selectedStore: null}, 'Delivery', 'Central 742'],
  [{deliveryType: 'in_store'}, 'Recoger en Local: 15 min aprox', 'Centro'],
  [{deliveryType: 'in_store', selectedStore: null}, 'Recoger en Local:', 'Seleccione una tienda'],
  [
    {deliveryType: 'hotspot', selectedPointDelivery: {store: {name: 'Plaza Norte'}}},
    'Retiro en espacio público: 35 min aprox',
    'Plaza Norte',
  ],
])('says how, when and where the order is fulfilled (%#)', (changes, method, place) => {
  show(changes);

  expect(screen.getByText(method)).toBeOnTheScreen();
  expect(screen.getByText(place)).toBeOnTheScreen();
});

it('keeps the day and the time true as the clock goes on', () => {
  jest.setSystemTime(new Date(2024, 4, 17, 23, 58));
  store.dispatch(cart.schedule(slotIn(1)));
  show({});
  const wait = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * 60_000));

  expect(screen.getByText('Delivery · Mañana, 13:50 - 14:00')).toBeOnTheScreen();
  wait(2);
  expect(screen.getByText('Delivery · Hoy, 13:50 - 14:00')).toBeOnTheScreen();
  wait(14 * 60);
  expect(screen.getByText('Delivery · 35 min aprox')).toBeOnTheScreen();
});

describe('the distance tooltip', () => {
  const far = {currentCoordinates: north(6)};
  const nearStore = {pointDeliveryStores: {pickupStores: [{...north(0.5), open: true}], publicSpaces: []}};
  const tooltip = () => screen.queryByText(/estás lejos|tienda cercana/);

  it.each<[string, Changes, RegExp]>([
    ['the device is far from the address', far, /estás lejos/],
    ['a store is within walking distance', nearStore, /tienda cercana/],
    ['both hold', {...far, ...nearStore}, /estás lejos/],
  ])('shows for four seconds when %s', (_case, changes, text) => {
    show(changes);

    act(() => jest.advanceTimersByTime(3999));
    expect(tooltip()).toHaveTextContent(text);
    act(() => jest.advanceTimersByTime(1));
    expect(tooltip()).toBeNull();
  });

  it.each<[string, Changes]>([
    ["the device's position is unknown", {}],
    ['the device is near the address', {currentCoordinates: north(0)}],
    ['the order is picked up', {...far, ...nearStore, deliveryType: 'in_store'}],
    ['there is no address', {...far, activeAddress: {}}],
    ['the nearby store is closed', {pointDeliveryStores: {pickupStores: [north(0.5)], publicSpaces: []}}],
  ])('stays away when %s', (_case, changes) => {
    show(changes);

    expect(tooltip()).toBeNull();
  });

  it('stays closed until the address changes or the customer comes back to the menu', () => {
    const close = () => {
      fireEvent.press(screen.getByRole('button', {name: /cerrar/i}));
      expect(tooltip()).toBeNull();
    };
    show(far);
    close();

    act(() => put({...far, activeAddress: {...address, textAddress: 'Norte 10'}}));
    close();

    act(() => void store.dispatch(nav.navigate('EditAddress', {})));
    settle();
    expect(tooltip()).toBeNull();
    act(() => void store.dispatch(nav.back()));
    settle();
    expect(tooltip()).toBeOnTheScreen();
  });
});
