/*
 * Shows an order's delivery status and, on a second page, its address. Both pages look the order
 * up by the id in the URL, without asking for an account, and throw an ApiError if it doesn't
 * exist.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {ApiError} from '../errors';
import {escapeHtml, renderPage, sendPage} from '../html';
import {gatewayOriginOf} from '../origins';

interface WithId {
  Params: {id: string};
}

/** The courier firm's tracking page, with one link that stays on its site and one that leaves it. */
export const trackingRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const findOrder = (id: string) => {
      const order = country.state.orders[id];
      if (!order) throw new ApiError(1002);
      return order;
    };

    app.get<WithId>('/:id', async (request, reply) => {
      const {id, status} = findOrder(request.params.id);
      // The details link is relative and replaces the last part of the path, so it has to repeat
      // the id: from ".../12" it leads to ".../12/details". The other link starts with the
      // gateway's origin and so leaves this path altogether.
      const body = `<p>Pedido ${id}: <span id="status">${escapeHtml(status)}</span></p>
<a id="details" href="${id}/details">Detalles de la entrega</a>
<a id="outside" href="${escapeHtml(gatewayOriginOf(request))}/${country.code}/pages/courier">Sitio del repartidor</a>`;
      return sendPage(reply, renderPage('Seguimiento', body));
    });

    app.get<WithId>('/:id/details', async (request, reply) => {
      const {user_address: address} = findOrder(request.params.id);
      // Escaped, so that characters such as "<" in an address show as text.
      return sendPage(reply, renderPage('Detalles de la entrega', `<p>${escapeHtml(address)}</p>`));
    });
  };
