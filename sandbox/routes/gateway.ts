import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {addCard} from '../customers';
import {ApiError} from '../errors';
import {escapeHtml, renderPage, sendPage} from '../html';
import {toRecord} from '../input';
import {originOf} from '../origins';
import {BRICK_SCRIPT} from '../payments/brick';
import {digitsOf, TEST_CARD} from '../payments/cards';
import {choose, renderPaymentPage} from '../payments/pages';

/** The payment gateways' pages. */
export const gatewayRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/inscription', async (request, reply) => {
      const token = encodeURIComponent(String(toRecord(request.query).TBK_TOKEN));
      return sendPage(reply, renderPage('Inscripción', '', `location.replace('card?token=${token}')`));
    });

    app.get('/card', async (request, reply) => {
      const form = `<form method="post">
<input type="hidden" name="token" value="${escapeHtml(toRecord(request.query).token)}">
<input name="number" inputmode="numeric" aria-label="Número de tarjeta" value="${TEST_CARD}">
<button id="pay" name="choice" value="pay">Pagar</button>
<button id="refuse" name="choice" value="refuse">Rechazar</button>
</form>`;
      return sendPage(reply, renderPage('Inscribir tarjeta', form));
    });

    app.post('/card', async (request, reply) => {
      const form = new URLSearchParams(String(request.body));
      const token = form.get('token') ?? '';
      const {accounts, inscriptions} = country.state;
      const account = accounts[inscriptions.get(token) ?? ''];
      const number = digitsOf(form.get('number'));
      const isAccepted = !!account && form.get('choice') === 'pay' && number.length >= 12;
      if (isAccepted) {
        addCard(country, account, number);
        inscriptions.delete(token);
      }
      const outcome = isAccepted ? 'error=false' : 'error=true&message=invalid_card';
      return reply.redirect(`${originOf(request)}/oneclick?${outcome}`, 303);
    });

    app.get('/brick/v2.js', async (_request, reply) => reply.type('text/javascript; charset=utf-8').send(BRICK_SCRIPT));

    const findPayment = (token: unknown) => {
      const payment = country.state.payments.find(entry => entry.token === token);
      if (!payment) throw new ApiError(1002);
      return payment;
    };

    app.get('/:method', async (request, reply) =>
      sendPage(reply, renderPaymentPage(country, findPayment(toRecord(request.query).token))),
    );

    app.post('/:method', async (request, reply) => {
      const token = new URLSearchParams(String(request.body)).get('token_ws');
      return sendPage(reply, renderPaymentPage(country, findPayment(token)));
    });

    app.get<{Params: {choice: string}}>('/:method/:choice', async (request, reply) =>
      reply.redirect(choose(country, findPayment(toRecord(request.query).token), request.params.choice), 303),
    );
  };
