// The slice's actions plus those that build a pizza. Lazy screens import this, so the rules stay out of the first bundle.

import pizza from './actions';
import edits from './edits';
import handOver from './handOver';
import loaders from './loaders';
import {getPizzaPrice} from './pricing';

export default {...pizza, ...loaders, ...edits, ...handOver, getPizzaPrice};
