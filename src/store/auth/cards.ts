import {CARD_TYPE} from '@/config/country';
import {strings as home} from '@/config/texts/home';
import {camelKeys} from '@/utils/keys';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure} from '../failure';
import {getPlace} from '../nav/model';
import type {ApiResponse, FetchingAction, Injections, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, targets, update} from './actionTypes';
import {authService} from './service';
import type {CardData, Company, RawCard, RawCardInscription, RawCompany, RawUsedCoupons, UsedCoupons} from './types';

const getPaymentMethod = (cardId: number) => `${CARD_TYPE}${cardId}`;

/** Loads the saved cards, the newest last. */
const getCards = (extra: {injections?: Injections<RawCard[]>} = {}): FetchingAction<undefined, RawCard[]> =>
  fetching({
    type: actions.GET_CARDS,
    target: targets.cards,
    service: authService.getCards,
    perCustomer: true,
    successSelector: ({data}) => camelKeys(data ?? []),
    ...extra,
  });

/** The card disappears at once, and comes back if it couldn't be deleted. */
const deleteCard =
  ({id}: {id: number}): Thunk<Promise<ApiResponse>> =>
  (dispatch, getState, {payment}) => {
    const {paymentMethod} = getState().payment;
    if (paymentMethod === getPaymentMethod(id)) dispatch(payment.updatePaymentMethod());

    const cards = getState().auth.cards.filter(card => card.id !== id);
    dispatch(set(actions.UPDATE_CARDS, targets.cards, cards));
    return dispatch(
      fetching({
        type: actions.DELETE_CARDS,
        target: targets.deleteCards,
        service: authService.deleteCard,
        perCustomer: true,
        payload: id,
        injections: {
          withPostFailure: (_dispatch, response) => {
            dispatch(getCards());
            dispatch(showFailure(response));
          },
        },
      }),
    );
  };

const showCardFailure =
  (): Thunk =>
  (dispatch, _getState, {dialog}) => {
    dispatch(dialog.showDialog(getDialog(dialogNames.ON_FAILURE)(home.TIMEOUT_CARD_ERROR())));
  };

const inscribe = (
  card: CardData | undefined,
  injections: Injections<RawCardInscription>,
): FetchingAction<CardData | undefined, RawCardInscription> =>
  fetching({
    type: actions.CREATE_CARD_INSCRIPTION,
    target: targets.cardInscription,
    service: authService.createCardInscription,
    perCustomer: true,
    payload: card,
    successSelector: ({data}) => camelKeys(data ?? null),
    injections,
  });

/** Asks for the page on which a card is typed. The screen that waits for it closes when there is none. */
const createCardInscription =
  (): Thunk<Promise<ApiResponse<RawCardInscription>>> =>
  (dispatch, getState, {nav}) => {
    const place = getPlace(getState().nav);
    return dispatch(
      inscribe(undefined, {
        withFailure: () => {
          dispatch(nav.back({key: place}));
          dispatch(showCardFailure());
        },
      }),
    );
  };

const cleanCardInscription = (): PlainAction => update(actions.CLEAR_TARGET_VALUES, targets.cardInscription);

/** Saves a card that was typed in the app and selects it. */
const addPowertrazCard =
  (card: Partial<CardData> = {}): Thunk<Promise<ApiResponse<RawCardInscription>>> =>
  (dispatch, _getState, {payment}) =>
    dispatch(
      inscribe(card as CardData, {
        withPostSuccess: () =>
          dispatch(
            getCards({
              injections: {
                withPostSuccess: (_dispatch, {data}) => {
                  const newest = data?.at(-1);
                  if (newest?.id) dispatch(payment.updatePaymentMethod(getPaymentMethod(newest.id)));
                },
              },
            }),
          ),
        withPostFailure: () => dispatch(showCardFailure()),
      }),
    );

const getCompanies = (): FetchingAction<undefined, RawCompany[]> =>
  fetching({
    type: actions.GET_COMPANIES,
    target: targets.companies,
    service: authService.getCompanies,
    perCustomer: true,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

/** The type of the company's number is an option of the form, or the text that it was saved with. */
type CompanyForm = Partial<Omit<Company, 'identificationType'>> & {
  identificationType?: string | {title: string} | null;
};

const denormalizeCompany = ({identificationType, ...company}: CompanyForm) => ({
  ...company,
  identification_type: typeof identificationType === 'string' ? identificationType : identificationType?.title,
});

/** After a change the companies and the user's own record, which names one, are loaded anew, and the form closes. */
const changeCompany =
  <Payload>(request: {
    type: string;
    service: (payload: Payload) => Promise<ApiResponse>;
    payload: Payload;
  }): Thunk<Promise<ApiResponse>> =>
  (dispatch, getState, {auth, nav}) => {
    const place = getPlace(getState().nav);
    return dispatch(
      fetching({
        ...request,
        perCustomer: true,
        injections: {
          withPostSuccess: () => {
            dispatch(getCompanies());
            dispatch(auth.getUserInfo({redirect: false}));
            dispatch(nav.back({key: place}));
          },
          withPostFailure: (_dispatch, response) => dispatch(showFailure(response)),
        },
      }),
    );
  };

const createCompany = (form: CompanyForm) =>
  changeCompany({type: actions.CREATE_COMPANY, service: authService.createCompany, payload: denormalizeCompany(form)});

const editCompany = (form: CompanyForm & {id: number}) =>
  changeCompany({
    type: actions.UPDATE_COMPANY,
    service: authService.editCompany,
    payload: {company: denormalizeCompany(form), id: form.id},
  });

const deleteCompany = (id: number) =>
  changeCompany({type: actions.DELETE_COMPANY, service: authService.deleteCompany, payload: id});

/** A later page follows the coupons that are listed already, once: the end of the list can ask for it twice. */
const addPage = ({data}: ApiResponse<RawUsedCoupons>, page: number, {auth: {coupons}}: RootState) => {
  const answer = camelKeys(data ?? {page: []}) as UsedCoupons;
  if (page === 1) return answer;
  return coupons?.nextPage === page ? {...answer, page: [...coupons.page, ...answer.page]} : coupons;
};

/** Loads the coupons that the member has used. */
const getCoupons = (page = 1): FetchingAction<number, RawUsedCoupons> =>
  fetching({
    type: actions.GET_COUPONS,
    target: targets.coupons,
    service: authService.getCoupons,
    perCustomer: true,
    payload: page,
    successSelector: (response, state) => addPage(response, page, state),
  });

export default {
  getCards,
  deleteCard,
  createCardInscription,
  cleanCardInscription,
  addPowertrazCard,
  getCompanies,
  createCompany,
  editCompany,
  deleteCompany,
  getCoupons,
};
