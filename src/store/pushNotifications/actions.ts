import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@PUSH_NOTIFICATIONS', []);

export default {};
