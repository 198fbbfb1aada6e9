import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@MENU', []);

export default {};
