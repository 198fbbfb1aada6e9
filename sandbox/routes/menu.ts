import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {withPictures} from '../pictures';
import {seedSizesAndCrusts} from '../seed/menu';

export const menuRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/prices', async () => Object.values(country.state.products));
    app.get('/offers/promotions', async () => Object.values(country.state.offers));
    app.get('/deal_pictures', async () => []);
    app.get('/loyalties', async () => []);
    app.get('/loyalty_levels', async () => []);
    app.get('/ingredients', async request =>
      Object.values(country.state.ingredients).map(ingredient => withPictures(request, country.code, ingredient)),
    );
    app.get('/sizes_and_crusts', async () => seedSizesAndCrusts(country.code));
  };
