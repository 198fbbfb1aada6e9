import {camelCase} from '@/utils/keys';
import {imageCategories, sizeImage} from '@/utils/products';

import type {Picture} from './types';

type Pictures = readonly Picture[] | null | undefined;
type ImageSize = (typeof sizeImage)[keyof typeof sizeImage];

/** A scaled copy of the first image of the category. */
export const getImageUri = (pictures: Pictures, category: string, size: ImageSize): {uri: string} | null => {
  const thumbnails = pictures?.find(picture => picture.category === category)?.thumbnails;
  const uri = thumbnails?.[camelCase(size) as keyof Picture['thumbnails']];
  return uri ? {uri} : null;
};

export const getProductImage = (pictures: Pictures, category: string = imageCategories.PHOTO_APP) =>
  getImageUri(pictures, category, sizeImage.SMALL);

export const getLargeProductImage = (pictures: Pictures, category: string = imageCategories.PIZZA_EDIT) =>
  getImageUri(pictures, category, sizeImage.LARGE);
