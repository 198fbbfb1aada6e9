import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@HELP', []);

export default {};
