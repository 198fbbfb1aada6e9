/*
 * Lists loyalty rewards and levels by joining seeded entries with products. A reward takes its
 * texts, size and pictures from the menu built for the request's query, while a level's benefits
 * look up their products directly in the country's state.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {Menu} from '../menu/Menu';
import {productPictures} from '../menu/responses';
import {picturesFor} from '../pictures';
import {REWARDS, seedLevels} from '../seed/loyalty';

export const loyaltyRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/loyalties', async request => {
      const menu = new Menu(country, request.query);
      const getPictures = picturesFor(request, country.code);
      return REWARDS.flatMap(reward => {
        const article = menu.find(reward.menuable_id);
        // flatMap drops a reward whose article the menu doesn't find, so the list can be shorter
        // than REWARDS.
        if (!article) return [];
        const {product, variant} = article;
        return {
          ...reward,
          menuable_type: article.menuable_type,
          name: product.name,
          description: product.description,
          category: product.category,
          product_name: product.name,
          product_description: product.description,
          size: variant?.size ?? null,
          crust: variant?.crust ?? null,
          dropdown_text: variant?.name ?? product.dropdown_text,
          pictures: productPictures(getPictures, product),
        };
      });
    });

    // Each benefit's product_ids give way to products with only id and name. An id without a
    // product in the state disappears from the list instead of leaving a hole.
    app.get('/loyalty_levels', async () =>
      seedLevels(country.code).map(({benefits, ...level}) => ({
        ...level,
        loyalty_benefits: benefits.map(({product_ids: ids, ...benefit}) => ({
          ...benefit,
          products: ids.flatMap(id => country.state.products[id] ?? []).map(({id, name}) => ({id, name})),
          anniversary: false,
          birthdate: false,
          enabled_today: true,
        })),
      })),
    );
  };
