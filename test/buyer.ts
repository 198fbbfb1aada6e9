import type {CountryCode} from '@/config/country';
import type {BuyWithOneClickContent, OrderCreatedContent} from '@/store/dialog/catalogue/orders';
import type {SimpleDialogContent} from '@/store/dialog/simple';
import type {DialogDescriptor, DialogType} from '@/store/dialog/types';
import {findRouteByName, getCurrentRouteName} from '@/store/nav/model';
import type {Dispatch} from '@/store/types';

import {PASSWORD} from '../sandbox/seed/accounts';

import {pizza, product} from './cartLines';
import {openGatewayPage} from './gatewayPage';
import {lastVisit} from './lastVisit';
import {keepMember} from './session';
import {withApp} from './withApp';

const CART = [pizza(1103), product(2202, {menuableType: 'ComplementVariant'})];
const REWARD = product(210, {withLoyalty: true});
const DRINK = product(221);
const GUEST = {name: 'Gil Guest', email: 'gil@sandbox.test', phone: '+34611112222'};
const CARD = {cardNumber: '4'.padEnd(16, '1'), expiryDate: '3512', creditCardCode: '123'};

/** A dialog that asks for the payment's details, as it passes on what was typed. */
const PAYMENT_QUESTIONS: Partial<Record<DialogType, (content: never, payer: string) => void>> = {
  requestCVC: ({handleAccept}: {handleAccept: (code: string) => void}) => handleAccept(CARD.creditCardCode),
  addCreditCardInfo: ({onAcceptDialog}: {onAcceptDialog: (card: typeof CARD) => void}) => onAcceptDialog(CARD),
  addIdentificationCard: ({onAcceptDialog}: {onAcceptDialog: (payer: string) => void}, payer) => onAcceptDialog(payer),
};

export const asksForPayment = ({dialogType}: DialogDescriptor) => dialogType in PAYMENT_QUESTIONS;

const load = () => ({
  pages: require('@/store/payment/gatewayPages') as typeof import('@/store/payment/gatewayPages'),
  catalogue: require('@/store/dialog/catalogue') as typeof import('@/store/dialog/catalogue'),
});

/**
 * A member or a visitor with an address, who presses the buttons between the checkout and the payment as the screens
 * and dialogs wire them. Call `open` first, and `close` after the test.
 */
export const createBuyer = async (country: CountryCode, isMember: boolean) => {
  const {restart, control, device, close, ...first} = await withApp(country, load);
  let app: ReturnType<typeof restart> = first;
  let isUsed = false;
  await control.options({latency_ms: 0, status_seconds: 0});
  await device.multiSet(Object.entries(lastVisit(country)));
  if (isMember) await keepMember(app.auth.authService);

  const state = () => app.store.getState();
  const dispatch = ((action: never) => app.store.dispatch(action)) as Dispatch;

  const dismiss = (dialog: DialogDescriptor) => {
    dialog.onCloseDialog?.();
    dispatch(app.creators.dialog.closeDialog(0, dialog));
  };

  const getPage = () => {
    const {orderId, htmlForm} = findRouteByName(state().nav, 'OnlinePayment')!.params!;
    return {orderId: orderId as number, htmlForm: htmlForm as string | undefined};
  };

  /** What the payment page's screen does when it closes, by whatever route. */
  const checkClosedPages = () => {
    let open: number | undefined;
    app.store.subscribe(() => {
      const closed = open;
      open = findRouteByName(state().nav, 'OnlinePayment')?.params?.orderId as number | undefined;
      if (closed && closed !== open) void dispatch(app.creators.payment.leaveOnlinePayment(closed));
    });
  };

  return {
    control,
    close,
    state,
    dismiss,
    screen: () => getCurrentRouteName(state().nav),
    dialog: (): DialogDescriptor | undefined => state().dialog.dialogs[0],

    /** Starts the app as far as the menu, and returns its store. */
    open: async () => {
      if (isUsed) app = restart();
      isUsed = true;
      checkClosedPages();
      const {auth, cart, menu} = app.creators;
      await dispatch(auth.initialLoading());
      await Promise.all([dispatch(menu.getMenu()), dispatch(cart.getStoredCart())]);
      dispatch(auth.setAppReady());
      return app.store;
    },

    /** Puts a gift card and a reward in the cart, which only this customer may use. */
    useOwnBenefits: async () => {
      const {cart} = app.creators;
      await dispatch(cart.replaceCartItems([...CART, REWARD]));
      await dispatch(cart.redeemCoupon('GF20'));
    },

    /** Signs out. The next customer, a visitor without a name, gets the cart. */
    handOver: async (name?: string) => {
      const {auth, cart} = app.creators;
      const {activeAddress} = state().auth;
      await dispatch(auth.logout());
      if (name) await dispatch(auth.login({email: `${name}@sandbox.test`, password: PASSWORD}));
      await dispatch(auth.setActiveAddress(activeAddress));
      await dispatch(cart.waitForEdits());
    },

    /** Opens the checkout, or the one-click dialog, with the usual cart and this method. */
    checkOut: async (method: string, isOneClick: boolean) => {
      const {cart, dialog, nav, payment} = app.creators;
      if (state().cart.prices.items.length !== CART.length) await dispatch(cart.replaceCartItems(CART));
      dispatch(payment.updatePaymentMethod(method));
      dispatch(nav.reset('Home'));
      dispatch(nav.navigate(isOneClick ? 'CheckOrder' : 'Cart'));
      if (isOneClick) dispatch(dialog.showDialog(app.catalogue.getDialog('buyWithOneClick')()));
    },

    /** Puts something else in the cart, and resolves to its id. */
    addDrink: async () => {
      await dispatch(app.creators.cart.addCartItem(DRINK));
      return DRINK.menuableId;
    },

    /** Presses the checkout's button, or that of the one-click dialog if it is open. */
    confirm: () => {
      const [dialog] = state().dialog.dialogs;
      if (dialog?.dialogType === 'buyWithOneClick') (dialog.dialogContent as BuyWithOneClickContent).onAcceptDialog();
      else void dispatch(app.creators.order.validateOrder());
    },

    /** Gives the payment's details. `payer` is the number of whoever transferred the money. */
    payWith: (dialog: DialogDescriptor, payer: string) => {
      PAYMENT_QUESTIONS[dialog.dialogType]!(dialog.dialogContent as never, payer);
      dismiss(dialog);
    },

    /** The form's button is disabled while it is being sent. */
    submitContactDetails: () => {
      if (state().cart.loadingOrder) return;
      void dispatch(app.creators.auth.confirmDataGuestUser({guestInfo: GUEST, address: state().auth.activeAddress}));
    },

    accept: (dialog: DialogDescriptor) => {
      const {onAccept, onAcceptDialog} = dialog.dialogContent as OrderCreatedContent & SimpleDialogContent;
      onAccept?.();
      dismiss(dialog);
      onAcceptDialog?.();
    },

    /** Denies a question, or undoes the order. */
    deny: (dialog: DialogDescriptor) => {
      if ((dialog.dialogContent as SimpleDialogContent).onRejectDialog?.() !== false) dismiss(dialog);
    },

    /** Presses a link of the gateway's page twice. Resolves to the URL that it returns to. */
    pressOnPage: async (link: string) => {
      const {htmlForm} = getPage();
      const {paymentMethod, onlinePayment} = state().payment;
      const gateway = app.pages.getGatewayPage(paymentMethod)!;
      const follow = await openGatewayPage(htmlForm ? {html: htmlForm} : gateway.source!(onlinePayment!));
      return (await Promise.all([follow(link), follow(link)]))[0];
    },

    /** The web view reports this URL twice. Returns whether it looks like that of a paid order. */
    returnTo: (url: string): boolean => {
      const {orderId} = getPage();
      const {payment} = app.creators;
      const gateway = app.pages.getGatewayPage(state().payment.paymentMethod)!;
      const looksPaid = gateway.isSuccesfullPayment(url);
      for (let report = 0; report < 2; report++) {
        if (looksPaid) void dispatch(payment.confirmOnlinePayment(gateway.confirmData(url), orderId));
        else void dispatch(payment.cancelOnlinePayment(app.pages.getReturnAction(url) ?? '', orderId));
      }
      return looksPaid;
    },

    /** The orders whose payments the app still asks about. The negative id of a transfer isn't one of them. */
    openPayments: async (): Promise<number[]> =>
      JSON.parse((await device.getItem('@Payment:open')) ?? '[]')
        .map(({orderId}: {orderId: number}) => orderId)
        .filter((id: number) => id >= 0),

    submitCardForm: (token: string) =>
      void dispatch(app.creators.payment.confirmOnlinePayment({token}, getPage().orderId)),

    leavePage: () => dispatch(app.creators.nav.back()),
  };
};

export type Buyer = Awaited<ReturnType<typeof createBuyer>>;
