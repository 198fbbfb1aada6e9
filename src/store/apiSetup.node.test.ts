import {withClock} from '../../test/clock';
import {until} from '../../test/until';
import {withApp} from '../../test/withApp';

const load = () => ({
  clients: require('@/platform/api') as typeof import('@/platform/api'),
  ...(require('./apiSetup') as typeof import('./apiSetup')),
});

let app: Awaited<ReturnType<typeof withApp<ReturnType<typeof load>>>>;
const clock = withClock();

beforeAll(async () => {
  app = await withApp('cl', load);
});

afterAll(() => app.close());

it('refreshes the session before a request and reacts to the response', async () => {
  clock.run();
  const {store, creators, control, apiSetup} = app;
  const {default: api, googleMapsApi} = app.clients;
  const warnings = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const maintenance = jest.fn();
  const steps = {
    checkSession: jest.fn(async ({headers}: {headers: Record<string, string>}) => {
      headers.Authorization = 'Bearer renewed';
    }),
    showMaintenance: () => maintenance,
  };
  apiSetup(store.dispatch, steps);
  apiSetup(store.dispatch, steps);
  store.dispatch(creators.auth.setAppReady());

  await api.get('/core_settings');
  expect(steps.checkSession).toHaveBeenCalledTimes(1);
  expect(await control.received()).toMatchObject([{headers: {authorization: 'Bearer renewed'}}]);

  await control.force({service: 'maps', status: 401});
  await api.get('/users/me');
  await googleMapsApi.get('geocode/json');
  expect(warnings.mock.calls).toEqual([['Unhandled session expiration'], ['Unhandled session expiration']]);
  expect(maintenance).not.toHaveBeenCalled();

  await control.force({path: '/prices', status: 503, times: 2});
  expect(await api.get('/prices')).toMatchObject({ok: false, status: 503});
  expect(maintenance).toHaveBeenCalledTimes(1);

  // What can't be sent again is refused by a busy back end or by one that is down.
  const startPayment = () => api.post('/orders/1/payments/webpay');
  await control.force({method: 'POST', status: 503});
  expect(await startPayment()).toMatchObject({ok: false, status: 503});
  await until(async () => (await control.received({path: '/core_settings'})).length === 2);
  expect(maintenance).toHaveBeenCalledTimes(1);
  await control.force({status: 503, times: 3});
  await startPayment();
  await until(() => maintenance.mock.calls.length === 2);
});

it('takes no back end that refuses everything for a moment for one under maintenance', async () => {
  const {control, clients} = app;
  await control.force({status: 503, times: 0});
  const response = clients.default.get('/ingredients');
  await clock.idle();
  await control.reset();
  clock.advance(1000);
  expect(await response).toMatchObject({status: 200});
});
