import type {FastifyPluginAsync, FastifyRequest} from 'fastify';

import type {Country} from '../country';
import {requireAccount} from '../customers';
import {ApiError} from '../errors';
import {toPage} from '../input';
import {isActive, orderRecord} from '../orders';
import {picturesFor} from '../pictures';

const UNPAID = ['pending_online_payment', 'payment_failed'];

export const orderRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    /** The caller's orders, newest first. */
    const ordersOf = (request: FastifyRequest) => {
      const {user} = requireAccount(country, request);
      const getPictures = picturesFor(request, country.code);
      return Object.values(country.state.orders)
        .filter(order => order.user_id === user.id)
        .sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at) || other.id - one.id)
        .map(order => orderRecord(getPictures, order));
    };

    app.get('/orders', async request =>
      toPage(
        ordersOf(request).filter(order => !isActive(order)),
        request.query,
      ),
    );

    app.get('/orders/active', async request => ordersOf(request).filter(isActive));

    app.get('/orders/active_order', async (request, reply) => {
      const order = ordersOf(request).find(one => isActive(one) && !UNPAID.includes(one.status));
      return order ?? reply.code(204).send();
    });

    app.get('/orders/last', async request => {
      const [order] = ordersOf(request);
      if (!order) throw new ApiError(1002);
      return order;
    });
  };
