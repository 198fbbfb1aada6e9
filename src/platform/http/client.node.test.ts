import {createServer, type RequestListener, type Server} from 'node:http';
import type {AddressInfo} from 'node:net';

import {createClient} from './client';
import {path} from './url';

const responses: Record<string, RequestListener> = {
  '/good': (_, response) => response.setHeader('X-Guest-Token', 'g').end('{"user_id": 7}'),
  '/empty': (_, response) => response.end(),
  '/no-content': (_, response) => response.writeHead(204).end(),
  '/nonsense': (_, response) => response.end('<html>'),
  '/refusal': (_, response) => response.writeHead(422).end('{"code": 1026}'),
  '/firewall': (_, response) => response.writeHead(403).end('<html>'),
  '/crash': (_, response) => response.writeHead(503).end('<html>'),
  '/busy': (_, response) => response.writeHead(refusals-- > 0 ? 503 : 204).end(),
  '/silent': () => {},
  '/dropped': request => request.socket.destroy(),
  '/dropped-body': (_, response) => response.write('{"half":', () => response.destroy()),
  '/endless-body': (_, response) => response.write('{"half":'),
};

/** How many requests the busy server still refuses. */
let refusals = 0;
let server: Server;
let baseUrl: string;
let received: {url?: string; method?: string; headers: Record<string, unknown>; body: string}[];

beforeAll(done => {
  server = createServer(async (request, response) => {
    const {url, method, headers} = request;
    let body = '';
    for await (const chunk of request) body += chunk;
    received.push({url, method, headers, body});
    (responses[url ?? ''] ?? responses['/good'])?.(request, response);
  }).listen(0, '127.0.0.1', () => {
    baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    done();
  });
});

afterAll(done => {
  server.closeAllConnections();
  server.close(done);
});

beforeEach(() => {
  received = [];
});

const client = (timeout = 5000) => createClient({baseUrl, timeout, headers: {'X-Default': 'default'}});

it.each([
  ['/good', {ok: true, status: 200, problem: null, data: {user_id: 7}}],
  ['/empty', {ok: true, status: 200, problem: null, data: null}],
  ['/no-content', {ok: true, status: 204, problem: null, data: null}],
  ['/nonsense', {ok: false, status: 200, problem: 'UNKNOWN_ERROR', data: null}],
  ['/refusal', {ok: false, status: 422, problem: 'CLIENT_ERROR', data: {code: 1026}}],
  ['/firewall', {ok: false, status: 403, problem: 'UNKNOWN_ERROR', data: null}],
  ['/crash', {ok: false, status: 503, problem: 'SERVER_ERROR', data: null}],
  ['/dropped', {ok: false, problem: 'CONNECTION_ERROR'}],
  ['/dropped-body', {ok: false, problem: 'CONNECTION_ERROR'}],
])('resolves with a response for %s', async (path, expected) => {
  expect(await client().get(path)).toMatchObject(expected);
});

it.each(['/silent', '/endless-body'])('gives up on %s in time', async path => {
  expect(await client(200).get(path)).toEqual({ok: false, problem: 'TIMEOUT_ERROR'});
});

it('tells an unreachable server from an offline device', async () => {
  const nowhere = createClient({baseUrl: 'http://127.0.0.1:1', timeout: 5000});
  expect(await nowhere.get('/')).toEqual({ok: false, problem: 'CONNECTION_ERROR'});

  const before = Object.getOwnPropertyDescriptor(globalThis, 'navigator');
  Object.defineProperty(globalThis, 'navigator', {value: {onLine: false}, configurable: true});
  expect(await nowhere.get('/')).toEqual({ok: false, problem: 'NETWORK_ERROR'});
  if (before) Object.defineProperty(globalThis, 'navigator', before);
  else Reflect.deleteProperty(globalThis, 'navigator');
});

it.each<[string, number, (api: ReturnType<typeof createClient>) => Promise<unknown>]>([
  ['a request for data', 2, api => api.get('/busy')],
  ['what may be repeated', 2, api => api.post('/busy', {}, {isRepeatable: true})],
  ['nothing else', 1, api => api.post('/busy', {})],
])('sends again what a busy server has refused: %s', async (_, count, send) => {
  refusals = 1;
  expect(await send(client())).toMatchObject({ok: count > 1});
  expect(received).toHaveLength(count);
});

it('sends whatever a customer typed, and no more than that', async () => {
  await client().get('/search?sort=1', {q: 'a&b=ñ #\uD83C', page: 0, none: undefined, nothing: null});
  await client().get(path`/users/${'../admin?x'}/cards/${'..'}`);
  await client().post('/good', {name: 'Ana'}, {headers: {'X-Default': 'own', 'X-Email': 'łucja@x.pl\r\nX-Admin: 1'}});

  expect(received).toMatchObject([
    {url: '/search?sort=1&q=a%26b%3D%C3%B1%20%23%EF%BF%BD&page=0', headers: {'x-default': 'default'}},
    {url: '/users/..%2Fadmin%3Fx/cards/%252E%252E'},
    {
      method: 'POST',
      body: '{"name":"Ana"}',
      headers: {'content-type': 'application/json', 'x-default': 'own', 'x-email': '%C5%82ucja@x.pl%0D%0AX-Admin: 1'},
    },
  ]);
});

it('waits for each transform before the next and passes the response to every monitor', async () => {
  const seen: unknown[] = [];
  const watched = client();
  watched.addTransform(async request => {
    await new Promise(resolve => setTimeout(resolve, 10));
    request.headers.Steps = 'first';
  });
  watched.addTransform(request => {
    request.headers.Steps += ' second';
  });
  watched.addMonitor(() => {
    throw new Error('broken monitor');
  });
  watched.addMonitor(({status}) => seen.push(status));
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});

  expect(await watched.get('/good')).toMatchObject({ok: true, headers: {'x-guest-token': 'g'}});
  expect(received[0]?.headers.steps).toBe('first second');
  expect(seen).toEqual([200]);
});

it('never sends a request that it has reported as failed', async () => {
  const late = client(100);
  late.addTransform(() => new Promise(resolve => setTimeout(resolve, 200)));

  expect(await late.post('/orders')).toEqual({ok: false, problem: 'TIMEOUT_ERROR'});
  await new Promise(resolve => setTimeout(resolve, 200));
  expect(received).toEqual([]);
});
