import type {Store} from '../delivery/types';
import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {Attachment, HelpArticle, HelpCategory, HelpResult, HelpSection} from './types';

interface HelpValues {
  sections: HelpSection[];
  categories: HelpCategory[];
  articles: HelpArticle[];
  searchResults: HelpResult[];
  /** Whose articles are shown. */
  currentCategory: HelpCategory | null;
  showResults: boolean;
  /** The help desk's response to the last message. */
  contactForm: unknown;
  contactFormStore: Store | null;
  /** The last upload. Those of the message being written are in the list. */
  attachment: Attachment | null;
  attachments: Attachment[];
}

const values: HelpValues = {
  sections: [],
  categories: [],
  articles: [],
  searchResults: [],
  currentCategory: null,
  showResults: true,
  contactForm: null,
  contactFormStore: null,
  attachment: null,
  attachments: [],
};

const initialState = withRequests(values);

export default createSliceReducer(initialState, actions, {
  handlers: {
    // A failure to load the former category's articles says nothing about this one's.
    [actions.SET_CURRENT_CATEGORY]: (_state, {payload}) => ({currentCategory: payload, articlesError: null}),
    [actions.ADD_ATTACHMENT]: ({attachments}, {payload}) => ({attachments: [...attachments, payload]}),
    [actions.REMOVE_ATTACHMENT]: ({attachments}, {payload}) => ({
      attachments: attachments.filter(({token}) => token !== payload),
    }),
    [actions.RESET_SEARCH_RESULTS]: () => ({searchResults: []}),
    [actions.CLEAN_ATTACHMENTS]: () => ({attachments: []}),
  },
});
