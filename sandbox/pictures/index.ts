import type {FastifyRequest} from 'fastify';

import type {CountryCode} from '../countries';
import {originOf} from '../origins';
import type {Picture} from '../records';

/** Every product has these three. */
const CATEGORIES: Picture['category'][] = ['icon', 'photo', 'photo_app'];

const toPictures = (folder: string, id: number, drawing: string, categories: Picture['category'][]): Picture[] =>
  categories.map((category, index) => {
    const url = `${folder}/${category}/${drawing}.svg`;
    // SVG scales, so the thumbnails are the image itself.
    return {id: id * 10 + index, url, key: drawing, category, thumbnails: {small: url, medium: url, large: url}};
  });

/** Replaces a record's `drawing` (the name of an SVG) with image URLs on this server. */
export const withPictures = <Item extends {id: number; drawing?: string}>(
  request: FastifyRequest,
  code: CountryCode,
  {drawing, ...item}: Item,
  categories = CATEGORIES,
) => ({
  pictures: drawing ? toPictures(`${originOf(request)}/${code}/img`, item.id, drawing, categories) : [],
  ...item,
});
