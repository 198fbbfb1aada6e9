import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@PIZZA', []);

export default {};
