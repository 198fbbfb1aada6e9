import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@PUSH_NOTIFICATIONS',
  ['UPDATE_TOKEN', 'DELETE_TOKEN'],
  ['REGISTER', 'NOTIFICATION_RECEIVED'],
);

export default {};
