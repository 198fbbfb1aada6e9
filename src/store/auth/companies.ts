import {camelKeys} from '@/utils/keys';

import {showFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import {findRoute, getScreenKey} from '../nav/model';
import type {ApiResponse, FetchingAction, KeylessType, Thunk} from '../types';

import {actions, fetching, set} from './actionTypes';
import {createOnce} from './createOnce';
import {deleteOnce} from './deleteOnce';
import {getIdentificationType} from './normalisers';
import {authService} from './service';
import type {Company, CompanyValues, RawCompany} from './types';

export const getCompanies = (): FetchingAction<undefined, RawCompany[]> =>
  fetching({
    type: actions.GET_COMPANIES,
    service: authService.getCompanies,
    latest: true,
    perCustomer: true,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

const denormalizeCompany = ({identificationType, ...company}: CompanyValues) => ({
  ...company,
  identification_type: getIdentificationType(identificationType),
});

/** Stands in for a reload of the user that failed, so that no order is billed to a deleted or replaced company. */
const updateMainCompany =
  ({data}: ApiResponse, deletedId?: number): Thunk =>
  (dispatch, getState) => {
    const user = getState().auth.currentUser;
    if (!user) return;
    const setMain = (company: Company | null) => dispatch(set(actions.SET_MAIN_COMPANY, {...user, company}));
    const saved = data as RawCompany | null | undefined;

    if (deletedId === undefined) {
      if (saved?.active) setMain(camelKeys(saved));
    } else if (user.company?.id === deletedId) setMain(null);
  };

/** After a change the companies and the user's own record, which names one, are reloaded, and the form closes. */
const changeCompany =
  <Payload>(
    request: {type: KeylessType; service: (payload: Payload) => Promise<ApiResponse>; payload: Payload},
    deletedId?: number,
  ): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState, {auth, nav}) => {
    const screenKey = getScreenKey(getState().nav);
    // A modal stays the same route when the customer goes back from the form to the list.
    const getContent = () => findRoute(getState().nav, screenKey)?.params?.content;
    const form = getContent();

    const response = await dispatch(fetching({...request, perCustomer: true}));
    if (!response.ok) {
      dispatch(showFailure(response));
      return response;
    }

    void dispatch(getCompanies());
    // Back in the checkout any sooner, the customer could still order for the former company.
    const reloaded = await dispatch(auth.getUserInfo({redirect: false}));
    if (!reloaded.ok && !isStaleResponse(reloaded)) dispatch(updateMainCompany(response, deletedId));
    if (getContent() === form) dispatch(nav.back({key: screenKey}));
    return response;
  };

export const createCompany =
  (form: CompanyValues): Thunk<Promise<ApiResponse>> =>
  (dispatch, getState) => {
    const service = createOnce(authService.createCompany, authService.getCompanies, 'companies', getState());
    return dispatch(changeCompany({type: actions.CREATE_COMPANY, service, payload: denormalizeCompany(form)}));
  };

export const editCompany = (form: CompanyValues & {id: number}) =>
  changeCompany({
    type: actions.UPDATE_COMPANY,
    service: authService.editCompany,
    payload: {company: denormalizeCompany(form), id: form.id},
  });

export const deleteCompany = (id: number) => {
  const service = deleteOnce(authService.deleteCompany, authService.getCompanies);
  return changeCompany({type: actions.DELETE_COMPANY, service, payload: id}, id);
};
