import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@ORDER', []);

export default {};
