import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@PAYMENT', []);

export default {};
