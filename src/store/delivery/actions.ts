import choice from './choice';
import geocoding from './geocoding';
import timing from './timing';
import searches from './searches';

export {actions} from './actionTypes';

export const actionCreators = {...choice, ...searches, ...geocoding, ...timing};

export default actionCreators;
