import {act, fireEvent, screen} from '@testing-library/react-native';
import {Dimensions, ScrollView} from 'react-native';

import store from '@/store';
import menu from '@/store/menu/actions';
import type {Banner} from '@/store/menu/types';
import {menuItem, promotion} from '@test/menuRecords';
import {openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {useBanners} from './useBanners';

import {BannersCarousel} from '.';

const CENTRO = {storeId: 11, dispatchMethod: 'qz_delivery'} as const;
const NORTE = {...CENTRO, storeId: 12};

const Banners = () => {
  const banners = useBanners();
  return banners && <BannersCarousel data={banners} onBannerPress={jest.fn()} />;
};

const hasPlace = () => screen.queryByTestId('banners') !== null;
const load = (step: '' | '_SUCCESS' | '_FAILURE', payload?: unknown) =>
  act(() => void store.dispatch(rawAction(`@@MENU/GET_BANNERS${step}`, 'banners', payload)));
const showMenu = (choice: typeof CENTRO | typeof NORTE) => act(() => void store.dispatch(menu.replaceMenu([], choice)));

it('keeps the place of late banners free, also if they never come, until another menu is shown', () => {
  load('');
  showMenu(CENTRO);
  openScreen('Menu', Banners, {});
  expect(hasPlace()).toBe(true);

  load('_FAILURE', 'SERVER_ERROR');
  expect(hasPlace()).toBe(true);

  showMenu(NORTE);
  expect(hasPlace()).toBe(false);
});

it('makes only those banners buttons that open something here and now', () => {
  const banner = (bannerableType: string, id: number) => ({id, bannerableType, bannerableId: id}) as Banner;
  const items = [menuItem(1, {name: 'Agua'}), menuItem(2, {name: 'Cerveza', isAlcohol: true})];
  store.dispatch(menu.replaceMenu(items, CENTRO));
  store.dispatch(rawAction('@@OFFER/CONFIRM_PROMOTIONS', 'promotions', [promotion(3)]));
  load('_SUCCESS', {
    [`${CENTRO.storeId} ${CENTRO.dispatchMethod}`]: [
      banner('Complement', 1),
      banner('Complement', 2),
      banner('Offer', 3),
      banner('Offer', 4),
    ],
  });
  openScreen('Menu', Banners, {});

  expect(screen.getAllByRole('button').map(({props}) => props.accessibilityLabel)).toEqual(['Agua', 'Promo 3']);
});

it('still shows one whole banner when a foldable phone opens', () => {
  const window = Dimensions.get('window');
  const banners = [1, 2, 3].map(id => ({id, bannerableType: 'Complement', bannerableId: id}) as Banner);
  openScreen('Menu', () => <BannersCarousel data={banners} onBannerPress={jest.fn()} />, {});
  fireEvent.scroll(screen.getByTestId('banners'), {nativeEvent: {contentOffset: {x: 2 * window.width, y: 0}}});
  const {scrollTo} = screen.UNSAFE_getByType(ScrollView).instance as ScrollView;

  act(() => Dimensions.set({window: {...window, width: 2 * window.width}}));
  expect(scrollTo).toHaveBeenLastCalledWith({x: 4 * window.width, animated: false});

  act(() => Dimensions.set({window}));
  expect(scrollTo).toHaveBeenLastCalledWith({x: 2 * window.width, animated: false});
});
