import {randomUUID} from 'node:crypto';

import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {addCard, requireAccount} from '../customers';
import {ApiError} from '../errors';
import {readRecord} from '../input';
import {originOf} from '../origins';
import {digitsOf, isDeclined, isValidCard} from '../payments/cards';

/** The app polls for the result of a card registration without a pause. */
const INSCRIPTION = {holdMs: 300};

export const cardRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const {cardGateway} = country.values;

    app.get('/users/cards', async request => requireAccount(country, request).cards);

    app.delete<{Params: {gateway: string; id: string}}>('/users/cards/:gateway/:id', async request => {
      const account = requireAccount(country, request);
      const {gateway, id} = request.params;
      const card = account.cards.find(entry => entry.id === Number(id));
      if (gateway !== cardGateway || !card) throw new ApiError(1002);
      account.cards = account.cards.filter(entry => entry !== card);
      return gateway === 'oneclick' ? country.jobs.start(() => ({})) : {};
    });

    if (cardGateway === 'oneclick')
      app.post('/users/cards/oneclick/init_inscription', async request => {
        const {user} = requireAccount(country, request);
        const token = randomUUID();
        country.state.inscriptions.set(token, user.id);
        const url = `${originOf(request)}/${country.code}/gateway/inscription`;
        return country.jobs.start(() => ({url_webpay: url, token}), INSCRIPTION);
      });

    if (cardGateway === 'powertranz')
      app.post('/users/cards/powertranz', async request => {
        const account = requireAccount(country, request);
        const {card_number: number, expiry_date: expiry} = readRecord(request.body, 'card');
        const digits = digitsOf(number);
        if (!isValidCard(digits, expiry) || isDeclined(digits))
          return country.jobs.start(() => {
            throw new ApiError(1060);
          }, INSCRIPTION);
        const card = addCard(country, account, digits);
        return country.jobs.start(() => card, INSCRIPTION);
      });
  };
