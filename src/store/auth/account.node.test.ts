import {PASSWORD} from '@sandbox/seed/accounts';
import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {withApp} from '@test/withApp';

import {getCurrentRouteName} from '../nav/model';
import type {RouteName} from '../nav/routes';

const ANA = 'ana@sandbox.test';

const load = () => ({
  setUp: require('../apiSetup') as typeof import('../apiSetup'),
});

let sandbox: Awaited<ReturnType<typeof withApp<ReturnType<typeof load>>>>;
let {store, creators, auth: service} = {} as typeof sandbox;

afterEach(() => sandbox.close());

/** Ana, signed in, with these screens open above the home screen. */
const start = async (screens: RouteName[] = [], country?: Parameters<typeof withApp>[0]) => {
  sandbox = await withApp(country, load);
  ({store, creators, auth: service} = sandbox);
  await sandbox.control.options({job_pending: 0});
  await service.authService.login({Username: ANA, Password: PASSWORD});
  void store.dispatch(creators.auth.getUserInfo({redirect: false}));
  await until(() => store.getState().auth.currentUser);
  store.dispatch(creators.nav.reset('Home'));
  for (const name of screens) store.dispatch(creators.nav.navigate(name));
};

const getScreens = () => getOpenScreens(store.getState().nav);
const getMessage = () => store.getState().dialog.dialogs[0]?.dialogContent?.message;
const force = (method: string, path: string, response: object) => sandbox.control.force({method, path, ...response});
const getBodies = async (method: string, path: string) => {
  const calls = await sandbox.control.received({method, path});
  return calls.map(({body}) => body);
};

describe('the profile', () => {
  it('is changed, or the customer learns why not', async () => {
    await start(['AccountConfiguration']);
    await force('PATCH', '/users/update_me', {error: 1001});
    await store.dispatch(creators.auth.updateUserData({name: 'Ana Otra'}));
    expect(getMessage()).toBeTruthy();
    expect(getScreens()).toEqual(['Home > Menu', 'AccountConfiguration']);
    expect(store.getState().auth.currentUser?.name).toBe('Ana Prueba');

    await store.dispatch(creators.auth.updateUserData({name: 'Ana Otra'}));
    expect(store.getState().auth.currentUser?.name).toBe('Ana Otra');
    expect(getScreens()).toEqual(['Home > Menu']);
  });

  it('keeps a change that was saved while an older copy was on its way', async () => {
    await start(['AccountConfiguration']);
    await force('GET', '/users/me', {delay_ms: 500});
    const late = store.dispatch(creators.auth.getUserInfo());
    await until(async () => (await sandbox.control.received({path: '/users/me'})).length > 1);
    await store.dispatch(creators.auth.updateUserData({newsletterSubscription: false}));
    await late;
    expect(store.getState().auth.currentUser?.subscription).toBe(false);
  });

  it('closes no screen but the one it was changed on', async () => {
    await start(['AccountConfiguration']);
    const response = store.dispatch(creators.auth.updateUserData({name: 'Ana Otra'}));
    store.dispatch(creators.nav.back());
    store.dispatch(creators.nav.navigate('MyCoupons'));
    await response;
    expect(getScreens()).toEqual(['Home > Menu', 'MyCoupons']);
  });

  it.each([{}, {error: 1001}])(
    'is not restored by an update that responds after the logout with %j',
    async response => {
      await start(['AccountConfiguration']);
      await force('PATCH', '/users/update_me', {delay_ms: 500, ...response});
      const late = store.dispatch(creators.auth.updateUserData({name: 'Ana Otra'}));
      await store.dispatch(creators.auth.logout());
      await late;
      expect(store.getState().auth).toMatchObject({currentUser: null, currentUserLoading: false});
      expect(getScreens()).toEqual(['Home > Menu', 'Login']);
      expect(getMessage()).toBeUndefined();
    },
  );

  it('takes a new phone only with the password, and a code confirms it', async () => {
    await start(['AccountConfiguration', 'PhoneConfiguration']);
    const phone = '+56987654321';
    await store.dispatch(creators.auth.updateUserPhone({phone, password: 'Otra-123', email: ANA}));
    expect(store.getState().auth.currentUserError).toMatchObject({code: 'NotAuthorizedException'});
    expect(await getBodies('PATCH', '/users/update_me')).toEqual([]);

    await store.dispatch(creators.auth.updateUserPhone({phone, password: PASSWORD, email: ANA}));
    expect(await getBodies('PATCH', '/users/update_me')).toEqual([{user: {phone}}]);
    expect(getScreens()).toEqual(['Home > Menu', 'AccountConfiguration']);

    store.dispatch(creators.nav.navigate('PhoneUpdateVerification'));
    await store.dispatch(creators.auth.resendEmailUpdatePhone(ANA));
    await store.dispatch(creators.auth.sendCodePhoneUpdate('x'));
    expect(store.getState().auth.verificationError).toMatchObject({code: 'CodeMismatchException'});
    await store.dispatch(creators.auth.sendCodePhoneUpdate(await sandbox.control.readCode(phone)));
    expect(getScreens()).toEqual(['Home > Menu']);
    store.dispatch(creators.auth.clearCode());
    expect(store.getState().auth).toMatchObject({verification: null, verificationError: null, resendEmail: null});
  });

  it('takes a new password for the old one', async () => {
    await start(['PasswordConfiguration']);
    const newPassword = 'Nueva-456';
    await store.dispatch(creators.auth.updatePassword({newPassword, oldPassword: 'Otra-123'}));
    expect(store.getState().auth.isPasswordUpdatedError).toMatchObject({code: 'NotAuthorizedException'});
    await store.dispatch(creators.auth.updatePassword({newPassword, oldPassword: PASSWORD}));
    expect(getScreens()).toEqual(['Home > Menu']);
    expect(await service.authService.login({Username: ANA, Password: newPassword})).toMatchObject({ok: true});
  });

  it('is deleted by the help desk, which is asked once, and the customer is signed out', async () => {
    await start(['DeleteAccount']);
    await force('POST', '/requests.json', {service: 'desk', status: 201, body: {request: {id: 1}}, delay_ms: 1000});
    store.dispatch(creators.help.deleteAccount());
    await until(() => !store.getState().auth.currentUser);
    store.dispatch(creators.help.deleteAccount());
    await until(() => getScreens().includes('Login'));
    await until(() => store.getState().help.contactForm);
    const tickets = await getBodies('POST', '/requests.json');
    expect(tickets).toHaveLength(1);
    expect(JSON.stringify(tickets)).toMatch(/ana@sandbox.test.*eliminación|eliminación.*ana@sandbox.test/);
    expect(getScreens()).toEqual(['Home > Menu', 'Login']);
    expect(getMessage()).toBeUndefined();
  });

  it.each([
    ['refuses the request', {status: 422, body: {error: {message: 'El email no es válido.'}}}, /El email no es válido/],
    ['refuses it without a reason', {status: 500, body: ''}, /error en el servidor/],
    ["can't be reached, nor anything else", {drop: true}, /conexión/],
  ])('is not deleted when the help desk %s, which a signed-out customer learns', async (_case, response, reason) => {
    await start(['DeleteAccount']);
    if ('drop' in response) await sandbox.control.disconnect();
    await force('POST', '/requests.json', {service: 'desk', ...response});
    store.dispatch(creators.help.deleteAccount());
    await until(getMessage);
    expect(getMessage()).toMatch(/^Solicitud de eliminación de cuenta/);
    expect(getMessage()).toMatch(reason);
    expect(getScreens()).toEqual(['Home > Menu', 'Login']);
  });

  it('knows who is of age and who has read the tutorial', async () => {
    await start();
    store.dispatch(creators.auth.setLegalAge());
    expect(store.getState().auth.legalAge).toBe(true);
    expect(await service.authService.getLegalAge()).toEqual({1: true});

    await service.authService.setReadTutorial([-1]);
    await store.dispatch(creators.auth.getReadTutorial(1));
    expect(store.getState().auth.showTutorial).toBe(true);
    await store.dispatch(creators.auth.getReadTutorial());
    expect(store.getState().auth.showTutorial).toBe(false);
  });
});

describe('the cards', () => {
  const getCards = () => store.getState().auth.cards.map(({id}) => id);

  it('lose a deleted one at once, and its choice to pay with it', async () => {
    await start();
    await store.dispatch(creators.auth.getCards());
    store.dispatch(creators.payment.updatePaymentMethod('oneclick401'));

    const other = store.dispatch(creators.auth.deleteCard({id: 402}));
    expect(getCards()).toEqual([401, 403]);
    expect(store.getState().payment.paymentMethod).toBe('oneclick401');
    expect(await other).toMatchObject({ok: true});

    await store.dispatch(creators.auth.deleteCard({id: 401}));
    expect(store.getState().payment.paymentMethod).toBeNull();
    await store.dispatch(creators.auth.getCards());
    expect(getCards()).toEqual([403]);
  });

  it('get back one that could not be deleted', async () => {
    await start();
    await store.dispatch(creators.auth.getCards());
    await force('DELETE', '/users/cards/*/*', {status: 500});
    await store.dispatch(creators.auth.deleteCard({id: 401}));
    expect(getMessage()).toMatch(/servidor/);
    await until(() => getCards().length === 3);
  });

  it.each([
    ['selected if it was', undefined, 'oneclick402'],
    ['without undoing a choice made meanwhile', 'cash', 'cash'],
  ])('get one back without a network, %s', async (_name, chosen, selected) => {
    await start();
    await store.dispatch(creators.auth.getCards());
    store.dispatch(creators.payment.updatePaymentMethod('oneclick402'));
    await sandbox.control.disconnect();
    const deletion = store.dispatch(creators.auth.deleteCard({id: 402}));
    if (chosen) store.dispatch(creators.payment.updatePaymentMethod(chosen));
    await deletion;
    await until(() => !store.getState().auth.cardsLoading);

    expect(getCards()).toEqual([401, 402, 403]);
    expect(store.getState().payment.paymentMethod).toBe(selected);
  });

  it('are typed on a page of the gateway, or the screen for it closes', async () => {
    await start(['CardAddition']);
    await store.dispatch(creators.auth.createCardInscription());
    expect(store.getState().auth.cardInscription).toMatchObject({
      urlWebpay: expect.any(String),
      token: expect.any(String),
    });

    await force('POST', '/users/cards/oneclick/init_inscription', {drop: true});
    await store.dispatch(creators.auth.createCardInscription());
    expect(getScreens()).toEqual(['Home > Menu']);
    expect(getMessage()).toMatch(/conexión/);
    store.dispatch(creators.auth.cleanCardInscription());
    expect(store.getState().auth).toMatchObject({cardInscription: null, cardInscriptionLoading: false});
  });

  it('are no longer asked for once the customer has left the page', async () => {
    await start(['CardAddition']);
    await sandbox.control.options({job_pending: 10_000});
    const request = store.dispatch(creators.auth.createCardInscription());
    await until(async () => (await sandbox.control.received({path: '/users_job'})).length);
    store.dispatch(creators.nav.back());
    await request;
    expect(getMessage()).toBeUndefined();
  });

  it.each([
    ['arrives', {delay_ms: 50}],
    ['fails', {delay_ms: 50, status: 500}],
  ])('leave no trace of a page that %s after the customer has left', async (_outcome, response) => {
    await start(['CardAddition']);
    await force('POST', '/users/cards/oneclick/init_inscription', response);
    const request = store.dispatch(creators.auth.createCardInscription());
    store.dispatch(creators.nav.back());
    await request;
    expect(store.getState().auth.cardInscription).toBeNull();
    expect(store.getState().dialog.dialogs).toEqual([]);
  });

  it('are typed in the app elsewhere, and the new one pays', async () => {
    await start([], 'pa');
    await store.dispatch(creators.auth.addPowertrazCard({cardNumber: '4111111111110002', expiryDate: '3012'}));
    expect(getMessage()).toMatch(/^No pudimos validar la tarjeta/);
    expect(store.getState().payment.paymentMethod).toBeNull();

    await store.dispatch(creators.auth.addPowertrazCard({cardNumber: '4111111111111111', expiryDate: '3012'}));
    await until(() => getCards().length === 4);
    expect(store.getState().payment.paymentMethod).toBe(`powertranz${getCards().at(-1)}`);

    const saving = store.dispatch(creators.auth.addPowertrazCard({cardNumber: '4111111111111111', expiryDate: '3012'}));
    store.dispatch(creators.payment.updatePaymentMethod('cash'));
    await saving;
    await until(() => getCards().length === 5);
    expect(store.getState().payment.paymentMethod).toBe('cash');
  });

  it('keep a new one, and pay with it, when an older list comes late', async () => {
    await start([], 'pa');
    await store.dispatch(creators.auth.getCards());
    const {data} = await service.authService.getCards();
    await force('GET', '/users/cards', {status: 200, body: data, delay_ms: 1500});
    const check = store.dispatch(creators.auth.checkCards());
    await until(async () => (await sandbox.control.received({path: '/users/cards'})).length === 3);
    await store.dispatch(creators.auth.addPowertrazCard({cardNumber: '4111111111111111', expiryDate: '3012'}));
    await check;

    expect(getCards()).toHaveLength(4);
    expect(store.getState().payment.paymentMethod).toBe(`powertranz${getCards().at(-1)}`);
  });

  describe('of which the response to a new one is lost', () => {
    const add = () =>
      store.dispatch(creators.auth.addPowertrazCard({cardNumber: '4111111111111111', expiryDate: '3012'}));

    beforeEach(async () => {
      await start([], 'cr');
      await store.dispatch(creators.auth.getCards());
      await force('POST', '/users/cards/powertranz', {drop: true, run: true});
    });

    it('have it nevertheless, and it pays', async () => {
      await add();
      await until(() => getCards().length === 4);
      await until(() => store.getState().payment.paymentMethod === `powertranz${getCards().at(-1)}`);
      expect(getMessage()).toBeUndefined();
    });

    it('show it once there is a connection again', async () => {
      sandbox.setUp.apiSetup(store.dispatch);
      await force('GET', '/users/cards', {drop: true});
      await add();
      expect(getMessage()).toMatch(/operación/);
      await store.dispatch(creators.auth.getUserAddresses());
      await until(() => getCards().length === 4);
    });
  });
});

describe('the companies', () => {
  const company = {name: 'Taller', identificationNumber: '76000009', tradeName: 'Taller Prueba'};
  const getTypes = () => store.getState().auth.companies.map(({identificationType}) => identificationType);

  it('change with the form, which closes then', async () => {
    await start(['MyCompanies', 'CompanyForm']);
    await store.dispatch(creators.auth.createCompany({...company, identificationType: {title: 'RUT'}}));
    await until(() => getTypes().length === 3);
    expect(getScreens()).toEqual(['Home > Menu', 'MyCompanies']);
    expect((await getBodies('POST', '/users/companies'))[0]).toEqual({
      company: {
        name: 'Taller',
        identification_number: '76000009',
        trade_name: 'Taller Prueba',
        identification_type: 'RUT',
      },
    });

    const {id} = store.getState().auth.companies.at(-1)!;
    await store.dispatch(creators.auth.editCompany({id, ...company, identificationType: 'RUN'}));
    await until(() => getTypes().includes('RUN'));
    await store.dispatch(creators.auth.deleteCompany(id));
    await until(() => getTypes().length === 2);
  });

  it.each([
    ['form', 'Menu'],
    ['list', 'Modal'],
  ])('name the new main one before a modal closes, which it does only for the form: %s', async (shown, route) => {
    await start();
    store.dispatch(creators.nav.navigate('Modal', {content: 'form'}));
    const saving = store.dispatch(creators.auth.editCompany({id: 302, active: true}));
    store.dispatch(creators.nav.navigate('Modal', {content: shown}));
    await saving;

    expect(store.getState().auth.currentUser?.company?.id).toBe(302);
    expect(getCurrentRouteName(store.getState().nav)).toBe(route);
  });

  it("change the one that orders are billed to even if the user can't be reloaded", async () => {
    await start();
    await force('GET', '/users/me', {status: 500, times: 0});
    const {editCompany, deleteCompany} = creators.auth;
    const billed = [];
    for (const change of [editCompany({id: 302, active: true}), deleteCompany(301), deleteCompany(302)]) {
      await store.dispatch(change);
      billed.push(store.getState().auth.currentUser?.company?.id);
    }
    expect(billed).toEqual([302, 302, undefined]);
  });

  it('have a new one once, although its response was lost', async () => {
    await start(['MyCompanies', 'CompanyForm']);
    await store.dispatch(creators.auth.getCompanies());
    await force('POST', '/users/companies', {drop: true, run: true});
    await store.dispatch(creators.auth.createCompany({...company, identificationType: {title: 'RUT'}}));
    expect(getScreens()).toEqual(['Home > Menu', 'MyCompanies']);
    expect(getMessage()).toBeUndefined();
    await until(() => getTypes().length === 3);
  });

  it('stay as they are when that fails, and the customer is told', async () => {
    await start(['MyCompanies', 'CompanyForm']);
    await store.dispatch(creators.auth.getCompanies());
    await force('POST', '/users/companies', {status: 500});
    await store.dispatch(creators.auth.createCompany({...company, identificationType: {title: 'RUT'}}));
    expect(getMessage()).toMatch(/servidor/);
    expect(getScreens()).toEqual(['Home > Menu', 'MyCompanies', 'CompanyForm']);
  });
});

it('loses a card, an address or a company without an error if another device has deleted it before', async () => {
  await start(['MyCompanies', 'CompanyForm']);
  const {dispatch, getState} = store;
  const {getCards, getUserAddresses, deleteCard, deleteAddress} = creators.auth;
  await Promise.all([dispatch(getCards()), dispatch(getUserAddresses()), dispatch(creators.auth.getCompanies())]);
  const {authService} = service;
  await Promise.all([authService.deleteCard(401), authService.deleteAddress(201), authService.deleteCompany(301)]);

  await dispatch(deleteCard({id: 401}));
  await dispatch(deleteAddress({id: 201}));
  await dispatch(creators.auth.deleteCompany(301));
  await until(() => !getState().auth.companiesLoading);

  expect(getMessage()).toBeUndefined();
  const {auth} = getState();
  expect([auth.cards, auth.addresses, auth.companies].map(list => list.map(({id}) => id))).toEqual([
    [402, 403],
    [202],
    [302],
  ]);
  expect(auth.currentUser?.company).toBeNull();
  expect(getScreens()).toEqual(['Home > Menu', 'MyCompanies']);
});

it('lists the used coupons page by page', async () => {
  await start();
  await store.dispatch(creators.auth.getCoupons());
  expect(store.getState().auth.coupons).toMatchObject({page: {length: 5}, nextPage: 2});
  await Promise.all([2, 2].map(page => store.dispatch(creators.auth.getCoupons(page))));
  const codes = store.getState().auth.coupons!.page.map(({code}) => code);
  expect([codes.length, new Set(codes).size]).toEqual([7, 7]);
  expect(store.getState().auth.coupons?.nextPage).toBeNull();
});
