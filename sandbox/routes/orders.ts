import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {requireAccount} from '../customers';
import {ApiError} from '../errors';
import {toPage} from '../input';

/** Nobody can order yet, so everybody's lists are empty. */
export const orderRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/orders', async request => {
      requireAccount(country, request);
      return toPage([], request.query);
    });

    app.get('/orders/active', async request => {
      requireAccount(country, request);
      return [];
    });

    app.get('/orders/active_order', async (request, reply) => {
      requireAccount(country, request);
      return reply.code(204).send();
    });

    app.get('/orders/last', async request => {
      requireAccount(country, request);
      throw new ApiError(1002);
    });
  };
