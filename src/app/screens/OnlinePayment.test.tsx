import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Linking} from 'react-native';

import {PaymentWebView} from '@/app/components/PaymentWebView';
import store from '@/store';
import payment from '@/store/payment/actions';
import {PAYMENT_BRICK_BASE_URL} from '@/store/payment/paymentBrick';
import type {OnlinePayment} from '@/store/payment/types';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import OnlinePaymentScreen from './OnlinePayment';

const SHOP = 'http://localhost:4100';
const ORDER = 7;

const setPayment = (key: string, value: unknown) =>
  store.dispatch(rawAction('@@PAYMENT/INIT_ONLINE_PAYMENT', key, value));

const open = (method: string, started: OnlinePayment = {}, htmlForm?: string) => {
  setPayment('paymentMethod', method);
  setPayment('onlinePayment', started);
  openScreen('OnlinePayment', OnlinePaymentScreen, {orderId: ORDER, htmlForm});
};

const webView = () => screen.getByLabelText('Página de pago').props;
const visit = (url: string, title = '') => void act(() => webView().onNavigationStateChange({url, title}));
const post = (data: string) => act(() => webView().onMessage({nativeEvent: {data}}));

let outcomes: unknown[][];

beforeEach(() => {
  outcomes = [];
  const record =
    (outcome: string) =>
    (...args: unknown[]) =>
    async () =>
      void outcomes.push([outcome, ...args]);
  jest.spyOn(payment, 'confirmOnlinePayment').mockImplementation(record('confirm'));
  jest.spyOn(payment, 'cancelOnlinePayment').mockImplementation(record('cancel'));
});

it.each([
  ['webpay', '/accept?token=T', 'confirm', 'T'],
  ['webpay', '/cancel', 'cancel', 'cancel'],
  ['webpay', '', 'cancel', ''],
  ['sodexo', '/accept?referenceId=&orderId=7', 'cancel', 'accept'],
  ['ingenico', '/exception', 'cancel', 'exception'],
  ['powertranz401', '/accept?token=T', 'confirm', 'T'],
])('ends a %s payment once when the gateway returns to "%s"', (method, path, outcome, value) => {
  open(method, {}, method.startsWith('powertranz') ? '<p>Bank</p>' : undefined);

  visit(`${SHOP}.evil.example/accept?token=forged`);
  visit(SHOP + path);
  visit(`${SHOP}/accept?token=again`);

  expect(outcomes).toEqual([[outcome, value, ORDER]]);
});

it("titles the screen after the gateway's page, or else its host", () => {
  open('webpay');
  const titles = [['about:blank'], ['https://bank.example/pay'], ['https://bank.example/pay', 'Banco']].map(
    ([url = '', title]) => {
      visit(url, title);
      return getShownRoute()?.params?.onlinePaymentRoute;
    },
  );
  expect(titles).toEqual([undefined, 'bank.example', 'Banco']);
});

it("opens a bank's app link outside, and stays on the page", () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  open('webpay');

  const loads = [
    'https://wallet.example/pay',
    'https://wallet.example.evil.example/',
    'bizum://pay?id=1',
    'intent://pay?id=1#Intent;package=com.bank;scheme=bizum;end',
  ].map(url => webView().onShouldStartLoadWithRequest({url}));

  expect(loads).toEqual([false, true, false, false]);
  expect(openURL.mock.calls).toEqual([['https://wallet.example/pay'], ['bizum://pay?id=1'], ['bizum://pay?id=1']]);
});

it('confirms from the card form only with a token, and keeps the form when the payment responds', () => {
  open('mercado_pago', {amount: 9990, bin: ''});
  const {source} = webView();

  visit(PAYMENT_BRICK_BASE_URL, 'Mercado Pago');
  ['not JSON', 'null', '"token"', '{"token":""}', '{"token":"T","installments":1}'].forEach(post);
  act(() => void setPayment('onlinePayment', {status: 'unauthorized'}));

  expect(outcomes).toEqual([['confirm', {token: 'T', installments: 1}, ORDER]]);
  expect(webView().source).toEqual(source);
});

describe('a page that fails to load', () => {
  const fail = () => void act(() => webView().onError({nativeEvent: {}}));
  const retryButton = () => screen.queryByRole('button', {name: 'Intentar nuevamente'});

  it('can be tried again, and the payment goes on', () => {
    open('sodexo', {url: 'https://gateway.example'});

    fail();
    expect(screen.getByText('Verifique su conexión a internet')).toBeTruthy();
    fireEvent.press(retryButton()!);

    expect(webView().source).toEqual({uri: 'https://gateway.example'});
    expect(outcomes).toEqual([]);
  });

  it('is no failure once the gateway has returned', () => {
    open('webpay');

    visit(`${SHOP}/accept?token=T`);
    fail();

    expect(retryButton()).toBeNull();
    expect(outcomes).toEqual([['confirm', 'T', ORDER]]);
  });

  it("isn't hidden by the loader that covers the first pages of a card's registration", () => {
    render(<PaymentWebView keepLoading source={{uri: 'https://gateway.example'}} title="Página de pago" />);

    fail();

    expect(screen.queryByRole('progressbar')).toBeNull();
    expect(retryButton()).toBeTruthy();
  });
});

it('has the payment checked when the page closes, in case it was already paid', () => {
  const leave = jest.spyOn(payment, 'leaveOnlinePayment').mockClear();
  open('webpay');
  visit('https://bank.example/pay', 'Banco');
  expect(leave).not.toHaveBeenCalled();

  screen.unmount();

  expect(leave.mock.calls).toEqual([[ORDER]]);
});
