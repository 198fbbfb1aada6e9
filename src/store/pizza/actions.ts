import catalogues from './catalogues';
import values from './values';

export {actions} from './actionTypes';

export default {...values, ...catalogues};
