import promotions from './promotions';
import {clearOffers} from './visit';

export {actions} from './actionTypes';

export default {...promotions, clearOffers};
