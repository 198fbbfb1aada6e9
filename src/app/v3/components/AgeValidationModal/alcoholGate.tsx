import {lazyComponent} from '@/app/components/lazyComponent';
import {strings as menuStrings} from '@/app/screens/Home/screens/Menu/texts';
import {alcoholicDrinksSelector, canSellAlcoholSelector} from '@/store/menu/selectors';
import type {MenuItem} from '@/store/menu/types';
import type {RootState, Thunk} from '@/store/types';

import {strings} from './texts';

const AgeValidationModal = lazyComponent(() => import('.'));

const FIT_CONTENT = {flex: 0, flexBasis: 'auto'} as const;

export const shouldShowAlcoholNotAvailableMessage = (
  {canSellAlcohol}: {canSellAlcohol?: boolean},
  {menuable}: Pick<MenuItem, 'menuable'>,
): boolean => !canSellAlcohol && Boolean(menuable.isAlcohol);

/** The hours in which an alcoholic product is sold, while it can't be; an empty string if they aren't known. */
export const alcoholMessageSelector = (state: RootState, item: Pick<MenuItem, 'menuable'>): string | undefined => {
  // This runs for every card at every action, so only alcohol reads the clock.
  if (!item.menuable.isAlcohol) return undefined;
  if (!shouldShowAlcoholNotAvailableMessage({canSellAlcohol: canSellAlcoholSelector(state)}, item)) return undefined;
  const {openingAlcoholTime, closingAlcoholTime} = alcoholicDrinksSelector(state);
  return openingAlcoholTime && closingAlcoholTime
    ? menuStrings.ALCOHOL_MESSAGE(openingAlcoholTime, closingAlcoholTime)
    : '';
};

/**
 * Whether the customer may have the product now. Outside the hours nothing else happens. An unconfirmed age is asked for,
 * and the customer presses again afterwards; `onConfirm` is for a choice that can't be pressed again.
 */
export const passAlcoholGate =
  ({isAlcohol}: {isAlcohol?: boolean}, onConfirm?: () => void): Thunk<boolean> =>
  (dispatch, getState, {nav}) => {
    if (!isAlcohol) return true;
    if (!canSellAlcoholSelector(getState())) return false;
    if (getState().auth.legalAge) return true;

    dispatch(
      nav.navigate('Modal', {
        content: <AgeValidationModal onConfirm={onConfirm} />,
        wrapperModalProps: {
          accessibilityLabel: strings.TITLE(),
          shouldShowHeader: false,
          styleContainer: FIT_CONTENT,
          styleContent: FIT_CONTENT,
        },
      }),
    );
    return false;
  };
