import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@HELP',
  {
    GET_SECTIONS: 'sections',
    GET_CATEGORIES: 'categories',
    GET_ARTICLES: 'articles',
    SEARCH: 'searchResults',
    SEND_CONTACT_FORM: 'contactForm',
    SEND_ATTACHMENT: 'attachment',
  },
  {
    SET_CURRENT_CATEGORY: 'currentCategory',
    ADD_ATTACHMENT: 'attachments',
    UPDATE_ARTICLES: 'articles',
    RESET_SEARCH_RESULTS: 'searchResults',
    SET_SHOW_RESULTS: 'showResults',
    SET_CONTACT_FORM_STORE: 'contactFormStore',
    CLEAN_ATTACHMENTS: 'attachments',
    REMOVE_ATTACHMENT: 'attachments',
  },
);
