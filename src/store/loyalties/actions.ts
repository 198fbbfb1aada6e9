import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@LOYALTIES', []);

export default {};
