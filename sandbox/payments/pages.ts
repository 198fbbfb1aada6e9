import type {Country} from '../country';
import {ApiError} from '../errors';
import {escapeHtml, renderPage} from '../html';

import {settle, type Payment} from './payments';

const LABELS: Record<string, string> = {
  pay: 'Pagar',
  refuse: 'Rechazar',
  cancel: 'Cancelar',
  insufficient: 'Fondos insuficientes',
};

const toTitle = (method: string) => method.replaceAll('_', ' ').replace(/\b\w/g, letter => letter.toUpperCase());

export const renderPaymentPage = ({state, values}: Country, {token, method, orderId, links = {}}: Payment) => {
  const order = state.orders[orderId];
  if (!order) throw new ApiError(1002);
  const amount = (order.total_price + order.tip).toFixed(values.decimals);
  const anchors = Object.keys(links).map(id => `<a id="${id}" href="${method}/${id}?token=${token}">${LABELS[id]}</a>`);
  return renderPage(toTitle(method), `<p>Pedido ${orderId}: ${amount} ${values.currency}</p>\n${anchors.join('\n')}`);
};

/** HTML for the app to load, which posts itself to the payment's page as a card issuer's check does. */
export const renderRedirect = (pageUrl: string, {token}: Payment) => `<!doctype html>
<html lang="es">
<body>
<form method="post" action="${escapeHtml(pageUrl)}"><input type="hidden" name="token_ws" value="${token}"></form>
<script>document.forms[0].submit()</script>
</body>
</html>`;

/** Follows a link of the payment's page, and gives the URL that it returns to. */
export const choose = (country: Country, payment: Payment, choice: string) => {
  const link = payment.links?.[choice];
  if (!link) throw new ApiError(1002);
  // A second press changes nothing while the bank is still charging.
  if (!payment.due) settle(country, payment, link.outcome);
  return link.returnUrl;
};
