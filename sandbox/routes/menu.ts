/*
 * Serves what a customer can browse: products, banners, ingredients, pizzas and offers. Most
 * handlers build a Menu from the country and the request's query, look up articles or offers in
 * it, and pass them with a picture function to the record builders. The menu is made anew for each
 * request, so nothing carries over between two queries. Lists leave out what can't be resolved,
 * while a request for one unknown item throws an ApiError.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {ApiError} from '../errors';
import {pick} from '../input';
import {Menu} from '../menu/Menu';
import {ingredientRecord, menuEntry, offerRecord, productPictures, promotionRecord} from '../menu/responses';
import {imageFolder, picturesFor, toPicture} from '../pictures';
import {BANNERS, type Banner} from '../seed/banners';
import {seedSizesAndCrusts} from '../seed/menu';

/** What a banner opens; undefined if the store doesn't sell it. */
const findTarget = (menu: Menu, {target}: Banner) => {
  // A banner names either an offer or a menu article, and the presence of offerId tells which.
  if ('offerId' in target) {
    const offer = menu.findOffer(target.offerId);
    // If the menu lacks the offer, the && passes the missing value on and the banner is dropped
    // later.
    return offer && {bannerable_type: offer.offer_type, bannerable: {id: offer.id}};
  }
  const article = menu.find(target.menuableId);
  if (!article) return undefined;
  const {menuable_type: type, menuable_id: id, product, variant} = article;
  // product_id is added only for a variant, whose own id doesn't name its product. Spreading an
  // undefined variant adds nothing.
  return {bannerable_type: type, bannerable: {id, ...(variant && {product_id: product.id})}};
};

export const menuRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/prices', async request => {
      const menu = new Menu(country, request.query);
      const getPictures = picturesFor(request, country.code);
      return menu.products.map(product => menuEntry(menu, getPictures, product));
    });

    app.get('/deal_pictures', async request => {
      const menu = new Menu(country, request.query);
      const folder = `${imageFolder(request, country.code)}/banners`;
      // Banners keep the order of BANNERS; one without a target in this menu returns an empty
      // array, which flatMap removes.
      return BANNERS.flatMap(banner => {
        const {id, active, duration, hasVideo} = banner;
        const target = findTarget(menu, banner);
        // The URL has to match the pictures routes, which look for a banner by `${id}.svg` and
        // serve one video, banner.webm, for every banner that has one.
        const pictures = [toPicture({id, url: `${folder}/${id}.svg`, key: `banner-${id}`, category: 'photo'})];
        const videos = hasVideo ? [{url: `${folder}/banner.webm`}] : [];
        return target ? {id, active, duration, pictures, videos, ...target} : [];
      });
    });

    app.get('/ingredients', async request => {
      const getPictures = picturesFor(request, country.code);
      // Lists every ingredient of the state, including disabled ones, without looking at the menu.
      return Object.values(country.state.ingredients).map(ingredient => ingredientRecord(getPictures, ingredient));
    });

    app.get('/sizes_and_crusts', async () => seedSizesAndCrusts(country.code));

    app.get<{Params: {id: string}}>('/pizzas/:id', async request => {
      const pizza = new Menu(country, request.query).find(request.params.id)?.product;
      // Covers two cases: an id that the menu doesn't find, where pizza is undefined, and an
      // article that exists but isn't a pizza.
      if (pizza?.type !== 'Pizza') throw new ApiError(1002);
      const getPictures = picturesFor(request, country.code);
      // The ingredients follow the order of the recipe, without ids that the state doesn't know.
      // One is disabled if it is so everywhere or if this pizza lists it as missing; it stays in
      // the list either way.
      return {
        ...pick({...pizza}, ['id', 'name', 'description', 'food_type', 'unpermitted_modify_cheese']),
        pictures: productPictures(getPictures, pizza),
        customizable: true,
        ingredients: pizza.recipe
          .flatMap(id => country.state.ingredients[id] ?? [])
          .map(ingredient => ({
            ...ingredientRecord(getPictures, ingredient),
            disabled: ingredient.disabled === true || pizza.missing_ingredients.includes(ingredient.id),
          })),
      };
    });

    app.get('/offers/promotions', async request => {
      const menu = new Menu(country, request.query);
      const getPictures = picturesFor(request, country.code);
      return menu.offers.map(offer => promotionRecord(menu, getPictures, offer));
    });

    // Fastify prefers a fixed path to one with a parameter, so "/offers/promotions" doesn't arrive
    // here with "promotions" as its id.
    app.get<{Params: {id: string}}>('/offers/:id', async request => {
      const menu = new Menu(country, request.query);
      const offer = menu.findOffer(request.params.id);
      if (!offer) throw new ApiError(1002);
      return offerRecord(menu, picturesFor(request, country.code), offer);
    });
  };
