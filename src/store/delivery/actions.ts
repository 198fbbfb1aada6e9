import change from './change';
import choice from './choice';
import geocoding from './geocoding';
import searches from './searches';
import timing from './timing';

export {actions} from './actionTypes';

export const actionCreators = {...choice, ...change, ...searches, ...geocoding, ...timing};

export default actionCreators;
