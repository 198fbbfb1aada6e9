import {alcoholMessageSelector, passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {strings as home} from '@/config/texts/home';
import {TYPE_PRODUCT} from '@/store/analytics/constants';
import {showFailureMessage} from '@/store/failure';
import type {Loyalty} from '@/store/loyalties/types';
import {findEntryOfLine} from '@/store/menu/lookups';
import type {Thunk} from '@/store/types';

/** Spends points on a product. Only the menu knows whether it is alcoholic. */
export const redeem =
  (product: Loyalty): Thunk =>
  (dispatch, getState, {loyalties}) => {
    const entry = findEntryOfLine(product, getState().menu.menuList);
    const closedMessage = entry && alcoholMessageSelector(getState(), entry);
    if (closedMessage !== undefined) dispatch(showFailureMessage(closedMessage || home.E9999()));
    else if (!entry || dispatch(passAlcoholGate(entry.menuable)))
      void dispatch(loyalties.redeemLoyalty({...product, typeProduct: TYPE_PRODUCT.FORNOPUNTOS}));
  };
