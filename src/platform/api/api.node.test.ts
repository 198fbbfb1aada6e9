import api, {googleMapsApi, headers, removeUserHeaders, setAuthHeader, setEmailHeader} from '.';

const fetchMock = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));

const sent = () => {
  const [url, options] = fetchMock.mock.lastCall ?? [];
  return {path: String(url).replace(/^.*\/cl\//, ''), headers: options?.headers as Record<string, string>};
};

it.each([
  ['/users/me', 'api/v1/users/me'],
  ['/orders_job', 'api/v1/orders_job'],
  ['/users/cards/oneclick/init_inscription', 'api/v1/users/cards/oneclick/init_inscription'],
  ['/sizes_and_crusts', 'api/v2/sizes_and_crusts'],
  ['/payments/ingenico/create_oneclick', 'api/v2/payments/ingenico/create_oneclick'],
  ['/payments?gateway=webpay', 'api/v2/payments?gateway=webpay'],
])('sends %s to %s', async (path, expected) => {
  await api.get(path);

  expect(sent().path).toBe(expected);
});

it('identifies the customer to the back end and to nobody else', async () => {
  const app = {'X-PLATFORM': 'app', 'APP-OS': 'android', 'APP-VERSION': expect.stringMatching(/^\d+\.\d+\.\d+$/)};
  setAuthHeader('token');
  setEmailHeader('ana@x.cl');

  await api.get('/users/me', {}, {headers: {[headers.X_USERID]: '7'}});
  expect(sent().headers).toMatchObject({
    ...app,
    Authorization: 'Bearer token',
    'X-USER-EMAIL': 'ana@x.cl',
    'X-USERID': '7',
  });

  await googleMapsApi.get('geocode/json');
  expect(sent()).toEqual({path: 'maps/geocode/json', headers: {Accept: 'application/json'}});

  removeUserHeaders();
  await api.get('/users/me');
  expect(sent().headers).toEqual({Accept: 'application/json', ...app});
});
