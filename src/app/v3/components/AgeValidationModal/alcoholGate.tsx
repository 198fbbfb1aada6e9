import {lazyComponent} from '@/app/components/lazyComponent';
import {canSellAlcoholSelector} from '@/store/menu/selectors';
import type {MenuItem} from '@/store/menu/types';
import type {Thunk} from '@/store/types';

import {strings} from './texts';

const AgeValidationModal = lazyComponent(() => import('.'));

const FIT_CONTENT = {flex: 0, flexBasis: 'auto'} as const;

export const shouldShowAlcoholNotAvailableMessage = (
  {canSellAlcohol}: {canSellAlcohol?: boolean},
  {menuable}: Pick<MenuItem, 'menuable'>,
): boolean => !canSellAlcohol && Boolean(menuable.isAlcohol);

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
