import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@DIALOG', []);

export default {};
