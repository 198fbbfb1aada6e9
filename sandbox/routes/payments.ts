/*
 * Simulates the start of a payment for each method. A route checks the account and its input, then
 * starts a payment for one of the account's own orders. After that the payment either waits for
 * the gateway page, where its links say which outcome leads to which URL, or is settled without a
 * page. Most routes answer through a job that the app polls; the ingenico routes answer directly.
 */
import type {FastifyPluginAsync, FastifyRequest} from 'fastify';

import type {Country} from '../country';
import {requireAccount} from '../customers';
import {ApiError} from '../errors';
import {readRecord, toRecord} from '../input';
import {gatewayOriginOf, originOf} from '../origins';
import {digitsOf, isValidCard, needsSecureValidation} from '../payments/cards';
import {renderRedirect} from '../payments/pages';
import {getSlowCharge, NO_FUNDS, PAID, settle, startPayment, type Outcome, type Payment} from '../payments/payments';

type Details = Parameters<typeof startPayment>[2];

const TOKEN_METHODS = ['webpay', 'bizum', 'apple_pay', 'direct_click_to_pay'];
const SAVED_CARD_DELAY_MS = 3000;

/**
 * returnUrl comes from the request in some cases, so it is turned into a string whatever its type.
 */
const link = (outcome: Outcome, returnUrl: unknown) => ({outcome, returnUrl: String(returnUrl)});

const ingenicoLinks = ({body}: FastifyRequest) => {
  const urls = readRecord(body, 'urls');
  // Insufficient funds return to accept_url like a success, so the URL alone doesn't tell the
  // outcome; a plain refusal goes to exception_url.
  return {
    pay: link(PAID, urls.accept_url),
    refuse: link({status: 'failed'}, urls.exception_url),
    cancel: link({status: 'cancelled'}, urls.cancel_url),
    insufficient: link(NO_FUNDS, urls.accept_url),
  };
};

/** Paying and refusing return to the same URL: the app has to ask for the outcome. */
const plainLinks = (request: FastifyRequest, query: string, refusal: Outcome['status']) => ({
  pay: link(PAID, `${originOf(request)}/accept?${query}`),
  refuse: link({status: refusal}, `${originOf(request)}/accept?${query}`),
  cancel: link({status: 'cancelled'}, `${originOf(request)}/cancel`),
});

export const paymentRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const {jobs} = country;

    // The account is checked before respond runs, so a request without one fails for that reason
    // and not for a flaw in its body.
    const route = (path: string, respond: (request: FastifyRequest) => unknown) =>
      app.post(`/orders/:id/payments/${path}`, async request => {
        requireAccount(country, request);
        return respond(request);
      });

    const start = (request: FastifyRequest, details: Details) => {
      const order = country.state.orders[String(toRecord(request.params).id)];
      // An unknown order has no user_id and fails this comparison too, so it gets the same error
      // as an order of somebody else.
      if (order?.user_id !== requireAccount(country, request).user.id) throw new ApiError(1002);
      return startPayment(country, order, details);
    };

    // Returns only the last digits of a card of this account. Each route passes its own error
    // code, thrown for a card that is missing or belongs to another account.
    const savedCard = (request: FastifyRequest, error: number) => {
      const {card_id: cardId} = toRecord(request.body);
      // The id may arrive as text, hence the conversion. Without a card_id it becomes NaN, which
      // equals no id.
      const card = requireAccount(country, request).cards.find(({id}) => id === Number(cardId));
      if (!card) throw new ApiError(error);
      return card.last_digits;
    };

    // Without the token; pageLink adds it for the methods that answer with a single URL, while the
    // others hand it over separately.
    const pageUrl = (request: FastifyRequest, {method}: Payment) =>
      `${gatewayOriginOf(request)}/${country.code}/gateway/${method}`;

    const pageLink = (request: FastifyRequest, payment: Payment) =>
      `${pageUrl(request, payment)}?token=${payment.token}`;

    /** The page returns with the payment's token, which is also that of the job that tells the outcome. */
    const startWithToken = (request: FastifyRequest, details: Details) => {
      const payment = start(request, details);
      const {token} = payment;
      // The links contain the token, which exists only once the payment has started, so they are
      // set afterwards.
      payment.links = plainLinks(request, `token=${token}`, 'unauthorized');
      // The job is registered under the payment's token. Its function gives undefined while the
      // payment is "created" and the status from then on, so the app can ask with the token from
      // the return URL.
      jobs.start(() => (payment.status === 'created' ? undefined : {status: payment.status}), {token});
      return payment;
    };

    const chargeAtOnce = (request: FastifyRequest, details: Details) => {
      const payment = start(request, details);
      // Settles before the job starts. The job still reads the status each time, so a payment that
      // remains "created" counts as pending.
      settle(country, payment, PAID);
      return jobs.start(() => (payment.status === 'created' ? undefined : {status: payment.status}));
    };

    for (const method of TOKEN_METHODS) {
      route(method, request => {
        const payment = startWithToken(request, {method});
        // This second job only delivers the page's URL and the token; the outcome comes from the
        // job started in startWithToken.
        return jobs.start(() => ({url: pageUrl(request, payment), token: payment.token}));
      });
    }

    route('paypal', request => {
      const payment = startWithToken(request, {method: 'paypal'});
      return jobs.start(() => ({approve_url: pageLink(request, payment)}));
    });

    route('sodexo', request => {
      const payment = start(request, {method: 'sodexo'});
      // Here the return URL names the payment and the order instead of a token parameter, and no
      // job is registered for the outcome.
      payment.links = plainLinks(request, `referenceId=${payment.token}&orderId=${payment.orderId}`, 'failed');
      return jobs.start(() => ({url: pageLink(request, payment)}));
    });

    route('powertranz', request => {
      const {card_number: number, expiration} = toRecord(request.body);
      // A number that was sent has to be valid together with its expiry date. Without a number the
      // request must name a saved card, and both failures give the same error.
      if (number && !isValidCard(digitsOf(number), expiration)) throw new ApiError(1060);
      const card = number ? digitsOf(number).slice(-4) : savedCard(request, 1060);
      const payment = startWithToken(request, {method: 'powertranz', card});
      // This method gets HTML that leads to the page, instead of a URL.
      return jobs.start(() => ({redirect_data: renderRedirect(pageUrl(request, payment), payment)}));
    });

    route('ingenico/', request => {
      const savesCard = toRecord(request.body).create_card === true;
      // The links come from the request's own URLs and need no token, so they can be given at the
      // start.
      const payment = start(request, {method: 'ingenico', savesCard, links: ingenicoLinks(request)});
      return {status: 'created', payment_url: pageLink(request, payment)};
    });

    route('ingenico/create_oneclick', request => {
      const card = savedCard(request, 1066);
      // A card that needs validation goes through the gateway page, which needs the links. Any
      // other card is charged without a page and gets a due condition instead.
      if (needsSecureValidation(card)) {
        const payment = start(request, {method: 'ingenico', card, links: ingenicoLinks(request)});
        return {status: 'secure_validation', html_answer: renderRedirect(pageUrl(request, payment), payment)};
      }
      // The condition holds a time and a number of polls. One supplied by getSlowCharge takes
      // precedence; otherwise it is three seconds from now, with the polls from the country's
      // options.
      const due = getSlowCharge(country) ?? {at: Date.now() + SAVED_CARD_DELAY_MS, polls: country.options.job_pending};
      start(request, {method: 'ingenico', card, due});
      return {status: 'created'};
    });

    // savedCard is evaluated first, so an unknown card throws before any payment has started.
    route('oneclick', request => chargeAtOnce(request, {method: 'oneclick', card: savedCard(request, 1057)}));

    route('mercado_pago', request => {
      const {token} = toRecord(request.body);
      if (!token) throw new ApiError(1003, {metadata: {value: 'token'}});
      // There is no card number here, so the last four characters of the token stand in for its
      // digits.
      return chargeAtOnce(request, {method: 'mercado_pago', card: String(token).slice(-4)});
    });

    route('sinpe_movil/notification', request => {
      const {client_id: payer} = toRecord(request.query);
      if (!payer) throw new ApiError(1003, {metadata: {value: 'client_id'}});
      // The payer's id plays the part of the card: "88887777" is recorded as "7777".
      return chargeAtOnce(request, {method: 'sinpe_movil', card: String(payer).slice(-4)});
    });
  };
