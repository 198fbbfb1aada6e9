import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@HELP',
  ['GET_SECTIONS', 'GET_CATEGORIES', 'GET_ARTICLES', 'SEARCH', 'SEND_CONTACT_FORM', 'SEND_ATTACHMENT'],
  [
    'SET_CURRENT_CATEGORY',
    'ADD_ATTACHMENT',
    'UPDATE_ARTICLES',
    'RESET_SEARCH_RESULTS',
    'SET_SHOW_RESULTS',
    'SET_CONTACT_FORM_STORE',
    'CLEAN_ATTACHMENTS',
    'REMOVE_ATTACHMENT',
  ],
);

export default {};
