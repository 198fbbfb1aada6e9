import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@DELIVERY', []);

export default {};
