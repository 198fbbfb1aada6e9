import '@/config/i18n';
import store, {creators} from '@/store';
import {dialogTypes} from '@/store/dialog/types';
import type {SelectedMenuItem} from '@/store/menu/types';
import {findRoute, getScreenKey} from '@/store/nav/model';
import {actions as settingsActions} from '@/store/settings/actions';
import {menuItem, menuVariant, promotion} from '@test/menuRecords';
import {rawAction} from '@test/rawAction';

import {handleSelectedMenuItemEffect, openProduct, requireAddress} from '.';

const {auth, dialog, menu, nav, offer} = creators;
const {dispatch, getState} = store;

const beer = menuItem(1, {name: 'Cerveza', isAlcohol: true});
const water = menuItem(2, {name: 'Agua'});
const sauce = menuItem(3, {name: 'Salsa'});
const wings = menuItem(4, {name: 'Alitas'}, {variants: [{...menuVariant(3, 4000), menuableType: 'Complement'}]});

const shownRoute = () => findRoute(getState().nav, getScreenKey(getState().nav))!;
/** The shown card's name, or else the shown screen's. */
const shown = () => {
  const {name, params} = shownRoute();
  const card = params?.wrapperModalProps as {accessibilityLabel?: string; title?: string} | undefined;
  return card?.accessibilityLabel ?? card?.title ?? name;
};
const setTime = (time: string) => jest.setSystemTime(new Date(`2026-03-10T${time}:00`));
const setHours = (openingAlcoholTime?: string, closingAlcoholTime?: string) =>
  dispatch(rawAction(settingsActions.GET_SETTINGS_SUCCESS, 'settings', {openingAlcoholTime, closingAlcoholTime}));

beforeEach(() => {
  jest.useFakeTimers();
  setTime('12:00');
  setHours('11:00', '23:30');
  dispatch(nav.reset('Home'));
  dispatch(dialog.closeDialog());
});

afterEach(() => jest.useRealTimers());

describe('alcohol', () => {
  it.each([
    ['10:59', '11:00', '23:30', 'Menu'],
    ['11:00', '11:00', '23:30', '¿Eres mayor de edad?'],
    ['23:30', '11:00', '23:30', '¿Eres mayor de edad?'],
    ['23:31', '11:00', '23:30', 'Menu'],
    ['12:00', undefined, '23:30', 'Menu'],
  ])('pressed at %s, sold from %s to %s, shows %s', (time, opening, closing, expected) => {
    setHours(opening, closing);
    setTime(time);

    dispatch(openProduct(beer));

    expect(shown()).toBe(expected);
  });

  it('opens once the age is confirmed, but still only within the hours', () => {
    dispatch(auth.setLegalAge());
    setTime('23:31');
    dispatch(openProduct(beer));
    expect(shown()).toBe('Menu');

    setTime('23:30');
    dispatch(openProduct(beer));
    expect(shown()).toBe('Cerveza');
  });
});

describe('a choice made without an address', () => {
  const replay = (choice: SelectedMenuItem) => {
    expect(dispatch(requireAddress(choice))).toBe(false);
    expect(shown()).toBe('EditAddress');
    dispatch(nav.back());
    dispatch(menu.replaceMenu([{...water, menuable: {name: 'Agua de esta tienda'}}, wings, sauce]));
    dispatch(
      offer.replacePromotions([
        promotion(31, {variants: [promotion(31), promotion(32)], selectedPromotionVariantId: 31}),
      ]),
    );
    dispatch(handleSelectedMenuItemEffect());
    expect(getState().menu.selectedMenuItem).toBeNull();
  };

  it.each<[string, SelectedMenuItem]>([
    ['Agua de esta tienda', water],
    ['Arma tu Pizza', {menuable: {category: 'byop'}}],
    ['Pizza por mitades', {menuable: {category: 'by_halves'}}],
  ])('opens %s afterwards', (expected, choice) => {
    replay(choice);
    expect(shown()).toBe(expected);
  });

  it('opens a sauce itself, and not a side that comes with it', () => {
    replay(sauce);
    expect(shown()).toBe('Salsa');
  });

  it('opens a promotion that this store sells as a variant of another', () => {
    replay(promotion(32));
    expect(shownRoute().params).toMatchObject({currentStep: 0, offerId: 32, title: 'Promo 32'});
  });

  it.each([
    ['Cerveza', beer],
    ['Promo 40', promotion(40)],
  ])('reports %s as missing when this store lacks it', (name, choice) => {
    replay(choice);
    expect(shown()).toBe('Menu');
    expect(getState().dialog.dialogs[0]).toMatchObject({
      dialogType: dialogTypes.NO_ITEMS_TO_ADD,
      dialogContent: {missingItems: [{name}]},
    });
  });
});
