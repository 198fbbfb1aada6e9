import {actionsOf} from '../actionsOf';
import {getCurrentRouteName} from '../nav/model';
import type {PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {
  getCategoryBySectionId,
  normalizeArticles,
  normalizeCategories,
  normalizeResults,
  normalizeSections,
} from './normalisers';
import * as helpCenterService from './service';
import type {HelpArticle, HelpCategory, HelpResult} from './types';

const {fetching, set, update} = actionsOf<RootState['help']>();

const getSections = () =>
  fetching({
    type: actions.GET_SECTIONS,
    service: helpCenterService.getSections,
    latest: true,
    successSelector: ({data}) => normalizeSections(data?.sections),
  });

const getCategories = () =>
  fetching({
    type: actions.GET_CATEGORIES,
    service: helpCenterService.getCategories,
    latest: true,
    successSelector: ({data}) => normalizeCategories(data?.categories),
  });

/** Loads a category's articles, with one of them open if its id is given. */
const getArticles = (categoryId: number, openId?: number) =>
  fetching({
    type: actions.GET_ARTICLES,
    service: helpCenterService.getArticles,
    // Otherwise articles could end up under another category's name.
    latest: true,
    payload: categoryId,
    successSelector: ({data}) => normalizeArticles(data?.articles, openId),
  });

/** Opens an article and closes the others. An open one is closed, unless the customer found it by searching. */
const updateArticles =
  ({id, isSearch}: Pick<HelpArticle, 'id'> & {isSearch?: boolean}): Thunk =>
  (dispatch, getState) => {
    const articles = getState().help.articles.map(article => ({
      ...article,
      collapsed: article.id !== id || (!isSearch && !article.collapsed),
    }));
    dispatch(set(actions.UPDATE_ARTICLES, articles));
  };

/** `clearResults` also drops a search that is still running, so no result outlives its query. */
const search = (query: string) =>
  fetching({
    type: actions.SEARCH,
    service: helpCenterService.search,
    latest: true,
    isStale: ({help}, _query, atStart) => help.searchResults !== atStart.help.searchResults,
    payload: query,
    successSelector: ({data}, {help}) => normalizeResults(data?.results, help.sections),
  });

const clearResults = (): PlainAction => update(actions.RESET_SEARCH_RESULTS);

const setShowResults = (shown: boolean): PlainAction => set(actions.SET_SHOW_RESULTS, shown);

const setCurrentCategory = (category: HelpCategory): PlainAction => update(actions.SET_CURRENT_CATEGORY, category);

const selectCategory =
  (category: HelpCategory): Thunk =>
  (dispatch, _getState, {nav}) => {
    dispatch(setCurrentCategory(category));
    dispatch(nav.navigate('HelpArticles'));
    void dispatch(getArticles(category.id));
  };

/** Shows an article that the customer found, among the others of its category. */
const selectResult =
  ({id, sectionId}: HelpResult): Thunk =>
  (dispatch, getState, {nav}) => {
    const {help, nav: navigation} = getState();
    const {sections, categories, currentCategory, articles, articlesLoading} = help;
    const category = getCategoryBySectionId(sectionId, sections, categories);
    if (!category) return;

    const isOnArticles = getCurrentRouteName(navigation) === 'HelpArticles';
    const isListed = !articlesLoading && articles.some(article => article.id === id);
    if (isOnArticles && currentCategory?.id === category.id && isListed) {
      dispatch(updateArticles({id, isSearch: true}));
      return;
    }
    dispatch(setCurrentCategory(category));
    void dispatch(getArticles(category.id, id));
    if (!isOnArticles) dispatch(nav.navigate('HelpArticles'));
  };

/** What only the help screens need. Sending a message is in `actions.ts`, since deleting an account does that too. */
export default {
  getSections,
  getCategories,
  getArticles,
  updateArticles,
  search,
  clearResults,
  setShowResults,
  selectCategory,
  selectResult,
};
