import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {findCustomer} from '../customers';
import {readRecord} from '../input';
import {Menu} from '../menu/Menu';
import {picturesFor, type GetPictures} from '../pictures';
import {readCart, type Cart} from '../pricing/cart';
import {offerCompletions, optimizeCart, suggestivePromos} from '../pricing/combos';
import {cartRule, promotedProducts, suggestiveSells} from '../pricing/crossSelling';
import {priceCart} from '../pricing/priceCart';

const CALLS: Record<string, (cart: Cart, getPictures: GetPictures) => unknown> = {
  prices: priceCart,
  cart_prices_optimizer: optimizeCart,
  offer_completions: offerCompletions,
  cart_rule: cartRule,
  suggestive_promos: suggestivePromos,
  promoted_products: promotedProducts,
  suggestive_sells: suggestiveSells,
};

export const cartRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    for (const [path, respond] of Object.entries(CALLS)) {
      app.post(`/shopping_carts/${path}`, async request => {
        const sent = readCart(readRecord(request.body, 'shopping_cart'));
        const cart = {...sent, menu: new Menu(country, sent), account: findCustomer(country, request)};
        return respond(cart, picturesFor(request, country.code));
      });
    }
  };
