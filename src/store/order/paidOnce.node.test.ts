import * as fc from 'fast-check';

import type {CountryCode} from '@/config/country';
import {createAppProcess, type Fault} from '@test/appProcess';
import {asksForPayment, type Buyer, createBuyer} from '@test/buyer';
import {withClock} from '@test/clock';

import type {SimpleDialogContent} from '../dialog/simple';

jest.mock('@/platform/rateApp', () => ({showRateModal: async () => {}}));

// A visit is one customer's ten orders on one device. ORDER_SEED=7 ORDER_ROUNDS=10 repeats the visit of seed 7.
const ROUNDS_PER_VISIT = 10;
const FIRST_SEED = Number(process.env.ORDER_SEED ?? 0);
const VISITS = Math.ceil(Number(process.env.ORDER_ROUNDS ?? 60) / ROUNDS_PER_VISIT);
/** The longest flow takes less even if every request times out. */
const MAX_SECONDS = 1000;
/** A payment can't be charged later than this. */
const OPEN_SECONDS = 400;

const CLICK_TO_PAY = ['', '_edenred', '_sodexo'].map(brand => `direct_click_to_pay${brand}`);
/** Ana's saved cards: one that pays, one that asks for 3-D Secure, and one that is declined. */
const cards = (gateway: string) => [401, 402, 403].map(id => gateway + id);

const SHOPS: [country: CountryCode, methods: string[], savedCards: string[]][] = [
  ['cl', ['webpay', 'apple_pay', 'mercado_pago', 'mercado_pago'], cards('oneclick')],
  ['es', ['ingenico', 'paypal', 'bizum', 'sodexo', 'apple_pay', ...CLICK_TO_PAY], cards('ingenico')],
  ['cr', ['powertranz', 'sinpe_movil'], cards('powertranz')],
  ['pt', ['ingenico', 'paypal', 'direct_click_to_pay'], cards('ingenico')],
  ['pa', ['powertranz'], cards('powertranz')],
  ['gt', ['powertranz'], cards('powertranz')],
];

/** With `run`, the back end has done the work all the same. */
const FAULTS: Fault[] = [
  {status: 500},
  {drop: true},
  {drop: true, run: true},
  {status: 504, run: true},
  {status: 503, run: true},
  {status: 401},
  {status: 403, body: '<html>'},
  {status: 404, body: '<html>'},
  {status: 429},
  {body: ''},
  {body: '', run: true},
  {body: '<html>', run: true},
  {lateMs: 3000},
  {lateMs: 30_000},
  {lateMs: 70_000},
];

/** These promise that nothing was done, which the sandbox can't keep once a job has started. */
const REFUSALS: Fault[] = [{error: 1024}, {error: 1010}];

/** A job that is still running, and a last order that is another one. */
const POLL_FAULTS: Record<string, Fault[] | undefined> = {
  '/orders_job': [{status: 204}],
  '/orders/last': [{body: {id: 1, payment_status: 'completed'}}],
};

const PAYMENT_FAILURE = /error al generar el pago|erro ao processar o pagamento/;

const clock = withClock();
const totals: Record<string, number> = {};
const tally = (name: string, count: number | boolean = 1) => (totals[name] = (totals[name] ?? 0) + Number(count));

let buyer: Buyer;
let app: ReturnType<typeof createAppProcess>;
let random: Iterator<number>;
let steps: string[];
let second: number;
let kills = 0;
/** The share of requests that fail, and the fault that all of them, or those of one path, have until a given second. */
let network: {faultRate: number; outage?: {fault: Fault; end: number; path?: string}};
/** What the round has come to. "successes" and "failures" are what the customer was told. */
let round: {
  successes: number;
  failures: number;
  submissions: number;
  faults: number;
  undone: number;
  isKilled: boolean;
  isHandedOver: boolean;
  /** The customer has gone back from the gateway's page. */
  hasLeftPage: boolean;
  confirmations: number;
  /** How often they confirmed although the last order might still be charged. */
  risks: number;
  /** What they put in the cart while a payment was being checked. */
  added?: number | null;
  subtotal: number;
};
/** Where the gateways' pages have returned to in this visit. */
let returns: string[];
/** Who uses the phone; a visitor or a guest has no name. */
let customer: string | undefined;

const pick = <Value>(values: readonly Value[]) => values[random.next().value % values.length]!;
const chance = (share: number) => random.next().value % 1000 < share * 1000;
const note = (step: string) => steps.push(`${second} s: ${step}`);
const twice = (step: string, press: () => unknown) => [note(step), press(), press()];
const isBusy = () => buyer.state().cart.loadingOrder;
const hasCart = () => buyer.state().cart.prices.items.length > 0;

const getFault = (method: string, path: string): Fault | undefined => {
  const {faultRate, outage} = network;
  const pollFaults = POLL_FAULTS[path];
  if (outage && second < outage.end && (outage.path ?? path) === path) return outage.fault;
  if (!chance(path.startsWith('/orders') ? faultRate : faultRate / 3)) return undefined;

  const fault = pick(pollFaults && chance(0.5) ? pollFaults : [...FAULTS, ...(pollFaults ? [] : REFUSALS)]);
  const seconds = pollFaults ? pick([0, 5, 30, 30, 120]) : 0;
  if (seconds) network.outage = {fault, end: second + seconds, path: pollFaults?.includes(fault) ? path : undefined};
  note(`${method} ${path} gets ${JSON.stringify(fault)}${seconds ? `, and so on for ${seconds} s` : ''}`);
  round.faults += 1;
  return fault;
};

const pass = async (seconds = 1) => {
  await app.idle();
  second += seconds;
  clock.advance(seconds * 1000);
  await app.idle();
};

const open = async () => {
  const store = await buyer.open();
  let lastDialog: unknown;
  const killsBefore = kills;
  store.subscribe(() => {
    if (kills !== killsBefore) throw new Error('The app is still running after it was killed.');
    const [dialog] = store.getState().dialog.dialogs;
    if (!dialog || dialog === lastDialog) return;
    lastDialog = dialog;
    note(`sees ${(dialog.dialogContent as SimpleDialogContent | undefined)?.message ?? dialog.dialogType}`);
    const {message} = (dialog.dialogContent ?? {}) as SimpleDialogContent;
    if (dialog.dialogType === 'orderCreated') round.successes += 1;
    if (dialog.dialogType === 'paymentError' || PAYMENT_FAILURE.test(message ?? '')) round.failures += 1;
  });
  await app.idle();
};

const reopen = async () => {
  note('kills the app');
  await app.kill();
  kills += 1;
  network = {faultRate: 0};
  round.isKilled = true;
  await pass(10);
  await open();
};

/** Each of these returns whether the customer still waits for the outcome. */
const actOnPage = async (method: string): Promise<boolean> => {
  if (chance(0.1)) {
    note('goes back');
    buyer.leavePage();
    round.hasLeftPage = true;
    return false;
  }
  if (method === 'mercado_pago') {
    if (!isBusy()) round.submissions += 1;
    const card = pick(['card-4242', 'card-0002']);
    twice(`submits ${card}`, () => buyer.submitCardForm(card));
    return true;
  }

  if (returns.length > 0 && chance(0.1)) {
    const old = pick(returns);
    note(`returns to ${old}, as an earlier payment`);
    round.hasLeftPage = !buyer.returnTo(old);
    return !round.hasLeftPage;
  }
  const link = pick(['pay', 'pay', 'pay', 'refuse', 'cancel']);
  const next = pick(['returns', 'returns', 'returns', 'goes back', 'goes back', 'is killed']);
  // Whoever goes back from a slow bank may well pay again.
  if (next === 'goes back') await buyer.control.options({charge_seconds: 40});
  const url = await buyer.pressOnPage(link);
  note(`presses ${link}, and ${next}`);
  if (next === 'is killed') await reopen();
  else if (next === 'goes back') buyer.leavePage();
  else buyer.returnTo(url);
  if (next === 'goes back') round.hasLeftPage = true;
  returns.push(url);
  return next === 'returns' && link !== 'cancel';
};

const act = async (method: string): Promise<boolean> => {
  const dialog = buyer.dialog();
  const screen = buyer.screen();
  const type = dialog?.dialogType;
  const isAboutPayment = dialog && asksForPayment(dialog);
  const isAboutOrder = (dialog?.dialogContent as SimpleDialogContent | undefined)?.title?.match(
    /pedido ac?tivo|pagaste este pedido/i,
  );
  const isQuestion = isAboutPayment || isAboutOrder;
  const isProgress = type === 'creatingOrder' || (type === 'buyWithOneClick' && isBusy());

  if (dialog && (isQuestion ? chance(0.15) : isProgress && buyer.state().order.orderTimeoutRef && chance(0.015))) {
    twice('says no', () => buyer.deny(dialog));
    round.undone += 1;
    return false;
  }
  if (isAboutPayment) {
    const payer = pick(['112345678', '112345678', '112340002']);
    twice('gives the details of the payment', () => buyer.payWith(dialog, payer));
  } else if (dialog && isQuestion) {
    round.risks += Number(/cobra/.test((dialog.dialogContent as SimpleDialogContent).message ?? ''));
    twice('wants another order', () => buyer.accept(dialog));
  } else if (dialog && !isProgress) {
    // A refused card can be followed by another in the same form.
    if (method !== 'mercado_pago' || screen !== 'OnlinePayment') return false;
    twice('closes the dialog', () => buyer.accept(dialog));
  } else if (screen === 'Maintenance') return false;
  else if (screen === 'OnlinePayment') return actOnPage(method);
  else if (screen === 'GuestInformation') twice('sends the contact details', buyer.submitContactDetails);
  // Whatever the app shows, and wherever: no press may count while the outcome is open.
  else if (chance(0.3)) buyer.confirm();
  return true;
};

/** Waits until the app is no longer busy, knows how each payment ended and has told it. */
const comeToRest = async () => {
  for (const end = second + MAX_SECONDS; isBusy() && second < end;) await pass(2);
  network = {faultRate: 0};
  if (buyer.screen() === 'OnlinePayment') buyer.leavePage();
  for (const patience = second + OPEN_SECONDS; (await buyer.openPayments()).length > 0;) {
    if (second > patience + OPEN_SECONDS) throw new Error('The app never learns how the payment ended.');
    const notice = buyer.dialog();
    if (notice && chance(0.2)) twice('closes the dialog', () => buyer.accept(notice));
    // A payment that nobody completes any more is given up by the back end.
    if (second > patience) {
      for (const id of await buyer.openPayments())
        await buyer.control.advance(id, {status: 'payment_failed', payment_status: 'failed'});
    }
    await pass(15);
  }

  for (const seconds of [1, 10, 70]) {
    const dialog = buyer.dialog();
    expect(dialog?.dialogType).not.toBe('creatingOrder');
    if (dialog?.dialogType === 'buyWithOneClick') buyer.dismiss(dialog);
    else if (dialog) twice('closes the dialog', () => buyer.accept(dialog));
    await pass(seconds);
  }
  expect({isBusy: isBusy(), dialog: buyer.dialog()}).toEqual({isBusy: false, dialog: undefined});
};

const finish = async (action: Promise<unknown>) => {
  let isDone = false;
  void action.then(() => (isDone = true));
  while (!isDone) await pass();
};

/** Somebody else goes on with the same phone and cart, at their own prices. */
const handOver = async () => {
  customer = pick(['ana', 'bea', undefined]);
  note(`hands the phone to ${customer ?? 'a visitor'}`);
  tally('handed over');
  await finish(buyer.handOver(customer));

  const {auth, cart} = buyer.state();
  expect(auth.currentUser?.email).toBe(customer && `${customer}@sandbox.test`);
  expect([cart.coupon, cart.prices.items.some(line => line.withLoyalty)]).toEqual([null, false]);
  if (hasCart()) expect(cart.prices.pricedFor?.customer).toBe(auth.currentUser?.externalId);
};

/** Whoever waits for a payment can shop on. */
const shopMeanwhile = async () => {
  const dialog = buyer.dialog();
  if (!buyer.state().payment.paymentProcessingIds.length || !isBusy() || buyer.screen() === 'OnlinePayment') return;
  network = {faultRate: 0};
  if (dialog) twice('closes the dialog', () => buyer.accept(dialog));
  note('adds a drink');
  await finish(buyer.addDrink().then(id => (round.added = id)));
};

/** One confirmation, and everything that the customer does until it has an outcome. */
const confirmOnce = async (method: string) => {
  const isOneClick = Boolean(customer) && chance(0.25);
  await buyer.checkOut(method, isOneClick);
  round.subtotal = buyer.state().cart.prices.subtotal;
  round.confirmations += 1;
  network = {faultRate: pick([0, 0.1, 0.2, 0.4])};
  const moments = [0, 4, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 20, 40];
  const killAt = chance(0.25) ? second + pick(moments) : -1;
  const handOverAt = customer && chance(0.1) ? second + pick(moments) : -1;

  twice(`confirms with ${method}${isOneClick ? ' in one click' : ''}`, () => buyer.confirm());
  while (second !== killAt) {
    await pass();
    // The gateway's page and the dialog of a created order cover everything else.
    const isCovered = buyer.screen() === 'OnlinePayment' || buyer.dialog()?.dialogType === 'orderCreated';
    if (second === handOverAt && !isCovered) {
      network = {faultRate: 0};
      round.isHandedOver = true;
      return handOver();
    }
    if (!(await act(method))) return;
    if (second > MAX_SECONDS) throw new Error('The customer is still waiting.');
  }
  await reopen();
};

const playRound = async (methods: string[]) => {
  round = {
    successes: 0,
    failures: 0,
    submissions: 0,
    faults: 0,
    undone: 0,
    isKilled: false,
    isHandedOver: false,
    hasLeftPage: false,
    confirmations: 0,
    risks: 0,
    subtotal: 0,
  };
  second = 0;
  await buyer.control.options({charge_seconds: pick([0, 0, 0, 8, 40, 150])});
  const before = await buyer.control.orders();
  await confirmOnce(pick(methods));
  // Whoever has gone back from the gateway's page may want to pay in another way at once.
  while (round.hasLeftPage && chance(0.8)) {
    round.hasLeftPage = false;
    while (isBusy()) await pass();
    if (hasCart() && !buyer.dialog()) await confirmOnce(pick(methods));
  }
  if (chance(0.3)) await shopMeanwhile();
  await comeToRest();
  // The app no longer asks about a former customer's payment, which the bank may still charge.
  if (round.isHandedOver) await pass(OPEN_SECONDS);
  if (buyer.screen() === 'Maintenance' || chance(0.05)) {
    await reopen();
    await comeToRest();
  }

  const all = await buyer.control.orders();
  const orders = all.slice(0, all.length - before.length);
  const countPayments = (list: typeof all) => list.map(order => [order.payments_started, order.payments_taken]);
  const isOnline = ({payment_method: method}: (typeof all)[number]) => !['cash', 'card'].includes(method);
  const placed = orders.filter(order => !isOnline(order) || order.payments_taken > 0);
  const started = orders.reduce((sum, order) => sum + order.payments_started, 0);
  const taken = orders.reduce((sum, order) => sum + order.payments_taken, 0);
  const lines = buyer.state().cart.prices.items.map(({menuableId}) => menuableId);

  expect(orders.length).toBeLessThanOrEqual(round.confirmations - round.undone);
  for (const {subtotal_price: charged} of orders) expect(charged).toBe(round.subtotal);
  for (const order of orders) {
    expect(order.payments_started).toBeLessThanOrEqual(Math.max(1, round.submissions));
    expect(order.payments_taken).toBeLessThanOrEqual(1);
  }
  // Nobody pays twice unless they were asked.
  expect(placed.length).toBeLessThanOrEqual(1 + round.risks);
  expect(countPayments(all.slice(orders.length))).toEqual(countPayments(before));
  // What the customer was told of a payment is what the back end has on record.
  const isCertain = !round.isHandedOver && (orders.every(isOnline) || !round.faults);
  if (isCertain) expect(round.successes).toBe(placed.length);
  else expect(round.successes).toBeLessThanOrEqual(placed.length);
  if (taken && orders.length === 1 && round.submissions <= 1) expect(round.failures).toBe(0);
  // Only what was ordered leaves the cart.
  if (round.added && !round.isKilled) expect(lines).toContain(round.added);
  // Whoever has left the gateway's page keeps their cart, and so does the next customer, who is asked before they pay for it.
  const isTakenOver = round.isHandedOver && round.confirmations === 1;
  if (placed.length && placed.length === orders.length && (round.successes || isTakenOver))
    expect(lines.filter(id => id !== round.added)).toEqual([]);

  tally('confirmations', round.confirmations);
  tally('orders', orders.length);
  tally('payments started', started);
  tally('payments taken', taken);
  tally('successes shown', round.successes);
  tally('failed payments shown', round.failures);
  tally('faults', round.faults);
  tally('undone', round.undone);
  tally('killed', round.isKilled);
  tally('handed over meanwhile', round.isHandedOver);
  tally('confirmed again after leaving the page', round.confirmations - 1);
  tally('paid twice, after a warning', placed.length > 1);
  tally('shopped meanwhile', Boolean(round.added));
  tally('charged, and the cart is still there', taken > 0 && lines.length > 0);
  tally('to pay at the door, and the cart is still there', placed.length > taken && lines.length > 0);

  // An order that is still active makes the next confirmation ask first.
  if (chance(0.7)) {
    for (const {id} of all.filter(({status}) => status !== 'canceled'))
      await buyer.control.advance(id, {status: 'canceled'});
  }
};

// A visitor's request for their active order gets a 401, which the app warns of.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterAll(() => {
  if (process.env.ORDER_ROUNDS) process.stdout.write(`${JSON.stringify(totals, null, 2)}\n`);
});

it.each(Array.from({length: VISITS}, (_, index) => FIRST_SEED + index))(
  'makes at most one order and one payment of each confirmation, whatever happens: seed %i',
  async seed => {
    random = fc.sample(fc.noBias(fc.infiniteStream(fc.nat())), {seed, numRuns: 1})[0]!;
    const [country, methods, savedCards] = SHOPS[seed % SHOPS.length]!;
    const isMember = seed % 5 < 3;
    steps = [];
    returns = [];
    network = {faultRate: 0};
    buyer = await createBuyer(country, isMember);
    app = createAppProcess(buyer.control, getFault);

    try {
      await open();
      customer = isMember ? 'ana' : undefined;
      for (let count = 1; count <= ROUNDS_PER_VISIT; count++) {
        steps.push(`Round ${count}`);
        if (customer && chance(0.2)) {
          await finish(buyer.useOwnBenefits());
          await handOver();
        }
        const ownCards = customer === 'ana' ? savedCards : [];
        await playRound([pick(['cash', 'credit']), ...methods, ...ownCards]);
      }
    } catch (error) {
      const visit = `Seed ${seed}: a ${isMember ? 'member' : 'guest'} in ${country}`;
      throw new Error([visit, ...steps, '', (error as Error).message].join('\n'), {cause: error});
    } finally {
      await app.kill();
      app.remove();
      await buyer.close();
    }
  },
  120_000,
);
