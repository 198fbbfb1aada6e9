import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@NAV', []);

export default {};
