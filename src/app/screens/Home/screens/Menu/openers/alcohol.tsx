import {lazyComponent} from '@/app/components/lazyComponent';
import {strings} from '@/app/v3/components/AgeValidationModal/texts';
import {alcoholicDrinksSelector} from '@/store/menu/selectors';
import type {MenuItem} from '@/store/menu/types';
import type {RootState, Thunk} from '@/store/types';
import {isBetween} from '@/utils/dates';

const AgeValidationModal = lazyComponent(() => import('@/app/v3/components/AgeValidationModal'));

const FIT_CONTENT = {flex: 0, flexBasis: 'auto'} as const;

/** Whether alcohol is sold right now. It reads the clock, so call it when the result is needed. */
export const canSellAlcoholSelector = (state: RootState): boolean => {
  const {openingAlcoholTime, closingAlcoholTime} = alcoholicDrinksSelector(state);
  return !!openingAlcoholTime && !!closingAlcoholTime && isBetween(openingAlcoholTime, closingAlcoholTime);
};

export const shouldShowAlcoholNotAvailableMessage = (
  {canSellAlcohol}: {canSellAlcohol?: boolean},
  {menuable}: Pick<MenuItem, 'menuable'>,
): boolean => !canSellAlcohol && Boolean(menuable.isAlcohol);

/**
 * Whether the customer may have the product now. Outside the hours nothing else happens; an unconfirmed age is asked
 * for, and the customer presses again afterwards.
 */
export const passAlcoholGate =
  ({isAlcohol}: {isAlcohol?: boolean}): Thunk<boolean> =>
  (dispatch, getState, {nav}) => {
    if (!isAlcohol) return true;
    if (!canSellAlcoholSelector(getState())) return false;
    if (getState().auth.legalAge) return true;

    dispatch(
      nav.navigate('Modal', {
        content: <AgeValidationModal />,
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
