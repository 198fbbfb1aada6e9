import {CARD_TYPE} from '@/config/country';
import {strings as home} from '@/config/texts/home';
import {camelKeys} from '@/utils/keys';

import {retryLater} from '../apiSetup';
import {showFailure, showFailureMessage} from '../failure';
import {isStaleResponse} from '../fetching';
import {findSavedCard} from '../payment/methods';
import type {ApiResponse, FetchingAction, PlainAction, StalenessRules, Thunk} from '../types';

import {actions, clear, fetching, set, targets} from './actionTypes';
import {createOnce} from './createOnce';
import {deleteOnce} from './deleteOnce';
import {authService} from './service';
import type {Card, CardData, RawCard, RawCardInscription} from './types';

const getPaymentMethod = (cardId: number) => `${CARD_TYPE}${cardId}`;

/** Loads the saved cards, the newest last. */
const getCards = (): FetchingAction<undefined, RawCard[]> =>
  fetching({
    type: actions.GET_CARDS,
    service: authService.getCards,
    // An older list lacks the card that was added since, which would also be deselected.
    inOrder: true,
    perCustomer: true,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

const setCards = (cards: Card[]): PlainAction => set(actions.UPDATE_CARDS, cards);

/** Puts the card back at its position in `previous`. Other cards may have been added or deleted since. */
const restoreCard =
  (id: number, previous: Card[]): Thunk =>
  (dispatch, getState) => {
    const index = previous.findIndex(card => card.id === id);
    const card = previous[index];
    const others = getState().auth.cards.filter(other => other.id !== id);
    if (card) dispatch(setCards([...others.slice(0, index), card, ...others.slice(index)]));
  };

/** Loads the cards, and selects none if the selected one isn't among them: it was deleted, or is another member's. */
const checkCards =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    const {ok} = await dispatch(getCards());
    const selected = getState().payment.paymentMethod ?? '';
    const isCard = selected.includes(CARD_TYPE) && selected !== CARD_TYPE;
    if (ok && isCard && !findSavedCard(getState().auth.cards, selected)) dispatch(payment.updatePaymentMethod());
  };

/** The card disappears at once, and comes back if it couldn't be deleted. */
const deleteCard =
  ({id}: {id: number}): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState, {payment}) => {
    const {cards} = getState().auth;
    const wasSelected = getState().payment.paymentMethod === getPaymentMethod(id);
    if (wasSelected) dispatch(payment.updatePaymentMethod());
    dispatch(setCards(cards.filter(card => card.id !== id)));

    const response = await dispatch(
      fetching({
        type: actions.DELETE_CARDS,
        service: deleteOnce(authService.deleteCard, authService.getCards),
        perCustomer: true,
        payload: id,
      }),
    );
    if (response.ok || isStaleResponse(response)) return response;

    dispatch(restoreCard(id, cards));
    if (wasSelected && !getState().payment.paymentMethod) dispatch(payment.updatePaymentMethod(getPaymentMethod(id)));
    dispatch(showFailure(response));
    return response;
  };

/** Blames the connection, unless the back end has refused the request. */
const showCardFailure = (response: ApiResponse): Thunk =>
  response.problem === 'CLIENT_ERROR' ? showFailure(response) : showFailureMessage(home.TIMEOUT_CARD_ERROR());

const inscribe = (
  service: (payload: undefined) => Promise<ApiResponse<RawCardInscription>>,
  rules: Pick<StalenessRules<unknown>, 'latest' | 'isStale'> = {},
): FetchingAction<undefined, RawCardInscription> =>
  fetching({
    type: actions.CREATE_CARD_INSCRIPTION,
    service,
    perCustomer: true,
    successSelector: ({data}) => camelKeys(data ?? null),
    ...rules,
  });

/** Asks for the page on which a card is typed. The screen that waits for it closes when there is none. */
const createCardInscription =
  (): Thunk<Promise<ApiResponse<RawCardInscription>>> =>
  async (dispatch, _getState, {nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(
      inscribe(() => authService.createCardInscription(undefined, screen.isOpen), {
        latest: true,
        isStale: () => !screen.isOpen(),
      }),
    );
    if (response.ok || isStaleResponse(response)) return response;
    screen.close();
    dispatch(showCardFailure(response));
    return response;
  };

const cleanCardInscription = (): PlainAction => clear(actions.CLEAR_TARGET_VALUES, targets.cardInscription);

/**
 * Reloads the cards after one was added, and makes it the payment method. `former` is the method that it replaces, by
 * default the current one: if the customer has chosen another since, that choice stands.
 */
const selectNewestCard =
  (former?: string | null): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    const getMethod = () => getState().payment.paymentMethod;
    const replaced = former === undefined ? getMethod() : former;
    const {ok, data} = await dispatch(getCards());
    const newest = ok && data?.at(-1);
    if (newest && getMethod() === replaced) dispatch(payment.updatePaymentMethod(getPaymentMethod(newest.id)));
  };

/** Saves a card that was typed in the app and selects it. */
const addPowertrazCard =
  (card: Partial<CardData> = {}): Thunk<Promise<ApiResponse<RawCardInscription>>> =>
  async (dispatch, getState) => {
    const {paymentMethod} = getState().payment;
    const save = () => authService.createCardInscription(card as CardData);
    const response = await dispatch(inscribe(createOnce(save, authService.getCards, 'cards', getState())));
    if (response.ok) void dispatch(selectNewestCard(paymentMethod));
    if (response.ok || isStaleResponse(response)) return response;
    dispatch(showCardFailure(response));
    // Once there is a connection again, the list tells whether the card was saved.
    if (response.problem !== 'CLIENT_ERROR') void retryLater(async () => (await dispatch(getCards())).ok);
    return response;
  };

export default {
  getCards,
  checkCards,
  deleteCard,
  createCardInscription,
  cleanCardInscription,
  selectNewestCard,
  addPowertrazCard,
};
