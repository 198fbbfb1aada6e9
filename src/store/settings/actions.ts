import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@SETTINGS', []);

export default {};
