import {getCartPricesOptimization} from './betterPrices';
import edits from './edits';
import {setPricesLoadingFalse} from './pricing';
import storedCart from './storedCart';
import {getSuggestivePromo} from './suggestedPromos';
import suggestions from './suggestions';
import {queueEdit, saveCart, schedule, waitForEdits} from './updateCart';
import values from './values';

export {actions} from './actionTypes';

export default {
  ...values,
  ...edits,
  ...suggestions,
  ...storedCart,
  setPricesLoadingFalse,
  queueEdit,
  saveCart,
  schedule,
  waitForEdits,
  getCartPricesOptimization,
  getSuggestivePromo,
};
