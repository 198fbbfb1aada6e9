import {createServer, type Server} from 'node:http';

import Fastify, {type FastifyInstance} from 'fastify';

import {watchCalls} from './calls';
import {COUNTRY_CODES, isCountryCode, type CountryCode} from './countries';
import {Country} from './country';
import {ApiError, placeError} from './errors';
import {identityRoutes} from './identity';
import {catchUpOrders} from './orders/lifecycle';
import {settleDuePayments} from './payments/payments';
import {accountRoutes} from './routes/account';
import {browserBuild, proxyWebSockets} from './routes/browserBuild';
import {cardRoutes} from './routes/cards';
import {cartRoutes} from './routes/cart';
import {controlRoutes} from './routes/control';
import {gatewayRoutes} from './routes/gateway';
import {deskRoutes, helpRoutes} from './routes/help';
import {jobRoutes} from './routes/jobs';
import {loyaltyRoutes} from './routes/loyalty';
import {mapRoutes} from './routes/maps';
import {menuRoutes} from './routes/menu';
import {orderRoutes} from './routes/orders';
import {outsidePages, returnPages} from './routes/pages';
import {paymentRoutes} from './routes/payments';
import {pictureRoutes} from './routes/pictures';
import {settingsRoutes} from './routes/settings';
import {storeRoutes} from './routes/stores';
import {trackingRoutes} from './routes/tracking';
import {userRoutes} from './routes/users';

interface SandboxOptions {
  /** The next port serves the payment pages. When one of the two is taken, the next free pair is used. */
  port?: number;
  host?: string;
  /** Folder or URL of the browser build. */
  app?: string;
}

export interface Sandbox {
  origin: string;
  close: () => Promise<void>;
}

const API_ROUTES = [
  settingsRoutes,
  userRoutes,
  accountRoutes,
  cardRoutes,
  storeRoutes,
  menuRoutes,
  loyaltyRoutes,
  cartRoutes,
  orderRoutes,
  paymentRoutes,
  jobRoutes,
];

const allowEveryPage = (app: FastifyInstance) =>
  app.addHook('onRequest', async (request, reply) => {
    reply.headers({
      'access-control-allow-origin': '*',
      'access-control-expose-headers': 'x-guest-token, x-amzn-errortype',
      'cache-control': 'no-store',
    });
    if (request.method !== 'OPTIONS') return;
    return reply
      .code(204)
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
        'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
        'access-control-allow-private-network': 'true',
      })
      .send();
  });

/** A JSON body may be left out, whatever the header says; any other body arrives as bytes. */
const readBodies = (app: FastifyInstance) => {
  app.removeContentTypeParser(['application/json', 'text/plain']);
  app.addContentTypeParser('application/json', {parseAs: 'string'}, (_request, body, done) => {
    try {
      done(null, body ? JSON.parse(String(body)) : undefined);
    } catch {
      done(new ApiError(1007));
    }
  });
  app.addContentTypeParser('*', {parseAs: 'buffer'}, (_request, body, done) => done(null, body));
};

const handleErrors = (app: FastifyInstance) =>
  app.setErrorHandler((error: Error & {statusCode?: number}, request, reply) => {
    const isClientError = error.statusCode !== undefined && error.statusCode < 500;
    if (!(error instanceof ApiError) && !isClientError) console.error(request.method, request.url, error);

    const apiError = error instanceof ApiError ? error : new ApiError(isClientError ? 1007 : 1010);
    const status = isClientError ? error.statusCode! : apiError.status;
    return reply.code(status).send(placeError(request.method, request.call?.record.path ?? '', apiError.body));
  });

/** There are no timers: whatever has come due happens just before the next request is served. */
const keepTime = (app: FastifyInstance, countries: Record<CountryCode, Country>) =>
  app.addHook('onRequest', async () => {
    for (const country of Object.values(countries)) {
      settleDuePayments(country);
      catchUpOrders(country);
    }
  });

const buildApp = (options: SandboxOptions) => {
  const app = Fastify({forceCloseConnections: true, bodyLimit: 10 * 1024 * 1024});
  const countries = Object.fromEntries(COUNTRY_CODES.map(code => [code, new Country(code)])) as Record<
    CountryCode,
    Country
  >;

  allowEveryPage(app);
  readBodies(app);
  handleErrors(app);
  watchCalls(app, countries);
  keepTime(app, countries);

  for (const country of Object.values(countries)) {
    const prefix = `/${country.code}`;
    // `watchCalls` has checked the version, so routes don't declare theirs.
    for (const routes of API_ROUTES) app.register(routes(country), {prefix: `${prefix}/api/:version`});
    app.register(identityRoutes(country.pool), {prefix: `${prefix}/identity`});
    app.register(gatewayRoutes(country), {prefix: `${prefix}/gateway`});
    app.register(trackingRoutes(country), {prefix: `${prefix}/track`});
    app.register(helpRoutes(country), {prefix: `${prefix}/help`});
    app.register(deskRoutes(country), {prefix: `${prefix}/desk`});
    app.register(mapRoutes(country), {prefix: `${prefix}/maps`});
    app.register(pictureRoutes(country), {prefix: `${prefix}/img`});
    app.register(outsidePages, {prefix: `${prefix}/pages`});
    app.register(controlRoutes(country), {prefix: `${prefix}/control`});
    app.get(`${prefix}/remote`, async () =>
      Object.fromEntries(Object.entries(country.remote).map(([key, value]) => [key, JSON.stringify(value)])),
    );
  }
  app.post('/control/reset', async () => {
    for (const country of Object.values(countries)) country.reset();
    return {};
  });
  app.register(returnPages);

  const serveBuild = browserBuild(options.app);
  app.setNotFoundHandler(async (request, reply) => {
    if (isCountryCode(request.url.split(/[/?]/)[1])) {
      // The app takes it for a failed request, and doesn't tell which.
      console.warn(`The sandbox has no route for ${request.method} ${request.url}`);
      throw new ApiError(1002);
    }
    return serveBuild(request, reply);
  });
  return app;
};

const isPortTaken = (error: unknown) => (error as NodeJS.ErrnoException).code === 'EADDRINUSE';

const listen = (server: Server, port: number, host: string) =>
  new Promise<number>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => {
      server.off('error', reject);
      resolve((server.address() as {port: number}).port);
    });
  });

const closeServer = (server: Server) =>
  new Promise<void>(resolve => {
    server.close(() => resolve());
    server.closeAllConnections();
  });

/** Opens two adjacent ports: pages on `port + 1` are cross-origin to those on `port`, as a payment gateway's are. */
const listenOnPair = async (createListener: () => Server, wantedPort: number, host: string) => {
  for (let port = wantedPort; ; port = port && port + 2) {
    const servers = [createListener(), createListener()] as const;
    try {
      const first = await listen(servers[0], port, host);
      await listen(servers[1], first + 1, host);
      return {port: first, close: () => Promise.all(servers.map(closeServer))};
    } catch (error) {
      await Promise.all(servers.filter(server => server.listening).map(closeServer));
      if (!isPortTaken(error)) throw error;
    }
  }
};

export const startSandbox = async (options: SandboxOptions = {}): Promise<Sandbox> => {
  const {port: wantedPort = 4100, host = '127.0.0.1'} = options;
  const app = buildApp(options);
  await app.ready();
  const createListener = () => {
    const server = createServer(app.routing);
    // In a test that blocks the thread, closing an idle connection could hit the request that has just reused it.
    server.keepAliveTimeout = 0;
    proxyWebSockets(server, options.app);
    return server;
  };
  const {port, close} = await listenOnPair(createListener, wantedPort, host);
  return {
    origin: `http://localhost:${port}`,
    close: async () => {
      await close();
      await app.close();
    },
  };
};
