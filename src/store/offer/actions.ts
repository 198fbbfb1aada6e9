import {createActionTypes} from '../slice';

export const actions = createActionTypes('@@OFFER', []);

export default {};
