import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@CART', []);

export default {};
