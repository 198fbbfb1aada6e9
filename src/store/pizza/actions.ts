import catalogues from './catalogues';
import edits from './edits';
import handOver from './handOver';
import loaders from './loaders';
import {getPizzaPrice} from './pricing';
import values from './values';

export {actions} from './actionTypes';

export default {...values, ...catalogues, ...loaders, ...edits, ...handOver, getPizzaPrice};
