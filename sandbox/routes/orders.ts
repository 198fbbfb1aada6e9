/*
 * Places orders and lists those of the signed-in account. Each handler starts from requireAccount,
 * directly or through ownOrders, so an order of another user can't appear. Every order leaves
 * through present, which updates the courier before it builds the record.
 */
import type {FastifyPluginAsync, FastifyRequest} from 'fastify';

import type {Country} from '../country';
import {requireAccount} from '../customers';
import {ApiError} from '../errors';
import {toPage} from '../input';
import {moveCourier} from '../orders/lifecycle';
import {placeOrder} from '../orders/placeOrder';
import {orderRecord, ordersOf} from '../orders/records';
import {isActive, isUnpaid} from '../orders/status';
import {countPoll} from '../payments/payments';
import {picturesFor} from '../pictures';
import type {Order} from '../records';

export const orderRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    // Requires an account even when the list turns out to be empty.
    const ownOrders = (request: FastifyRequest) => ordersOf(country.state, requireAccount(country, request).user.id);

    const present = (request: FastifyRequest, order: Order) => {
      // Has to come before orderRecord, or the response would show the courier's previous state.
      moveCourier(country, order);
      return orderRecord(picturesFor(request, country.code), order);
    };

    app.post('/orders', async request => {
      const order = placeOrder(country, requireAccount(country, request), request.body);
      // The record is built once, before the job starts, so a later poll gets the order as it was
      // when placed.
      const record = present(request, order);
      return country.jobs.start(() => record);
    });

    app.get('/orders', async request =>
      toPage(
        ownOrders(request)
          .filter(order => !isActive(order))
          .map(order => present(request, order)),
        request.query,
      ),
    );

    app.get('/orders/active', async request =>
      ownOrders(request)
        .filter(isActive)
        .map(order => present(request, order)),
    );

    app.get('/orders/active_order', async (request, reply) => {
      // An active order that still awaits payment is passed over here, although /orders/active
      // does list it.
      const order = ownOrders(request).find(one => isActive(one) && !isUnpaid(one));
      return order ? present(request, order) : reply.code(204).send();
    });

    app.get('/orders/last', async request => {
      // Takes the first entry, and so depends on the order in which ordersOf lists them.
      const [order] = ownOrders(request);
      if (!order) throw new ApiError(1002);
      // The poll is counted before the record is built, so that whatever it changes in the order
      // is already in this response.
      countPoll(country, order);
      return present(request, order);
    });
  };
