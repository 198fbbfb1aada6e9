import type {FastifyRequest} from 'fastify';

import type {CountryCode} from '../countries';
import {originOf} from '../origins';
import type {Picture} from '../records';

type Categories = readonly Picture['category'][];

const PRODUCT_PICTURES: Categories = ['icon', 'photo', 'photo_app'];
export const PIZZA_PICTURES: Categories = [...PRODUCT_PICTURES, 'pizza_edit'];
export const OFFER_PICTURES: Categories = ['photo', 'photo_app', 'delivery_photo', 'delivery_photo_app'];

export type GetPictures = (record: {id: number; drawing?: string}, categories?: Categories) => Picture[];

export const imageFolder = (request: FastifyRequest, code: CountryCode) => `${originOf(request)}/${code}/img`;

/** An SVG is sharp at every size, so each thumbnail is the image itself. */
export const toPicture = (picture: Omit<Picture, 'thumbnails'>): Picture => ({
  ...picture,
  thumbnails: {small: picture.url, medium: picture.url, large: picture.url},
});

/** Records only name their drawing; the URLs depend on the host under which the caller knows this server. */
export const picturesFor = (request: FastifyRequest, code: CountryCode): GetPictures => {
  const folder = imageFolder(request, code);
  return ({id, drawing: key}, categories = PRODUCT_PICTURES) =>
    key
      ? categories.map((category, index) =>
          toPicture({id: id * 10 + index, url: `${folder}/${category}/${key}.svg`, key, category}),
        )
      : [];
};
