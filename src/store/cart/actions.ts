import edits from './edits';
import {setPricesLoadingFalse} from './pricing';
import storedCart from './storedCart';
import suggestions from './suggestions';
import values from './values';

export {actions} from './actionTypes';

export default {...values, ...edits, ...suggestions, ...storedCart, setPricesLoadingFalse};
