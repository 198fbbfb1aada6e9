/*
 * Serves the country's core and order settings, read from its state on each request.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';

export const settingsRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/core_settings', async () => country.state.settings.core);
    app.get('/orders_settings', async () => country.state.settings.orders);
  };
