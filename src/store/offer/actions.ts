import {applyPromo, logView, preparePromos, undoPromo} from './applyPromo';
import cartLine from './cartLine';
import loading from './loading';
import pricing from './pricing';
import promoSelling from './promoSelling';
import promotions from './promotions';
import steps from './steps';
import {clearOffers} from './visit';

export {actions} from './actionTypes';

export default {
  ...promotions,
  ...loading,
  ...steps,
  ...pricing,
  ...cartLine,
  ...promoSelling,
  clearOffers,
  preparePromos,
  logView,
  applyPromo,
  undoPromo,
};
