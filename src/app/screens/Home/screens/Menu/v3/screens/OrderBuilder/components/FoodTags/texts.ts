import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  mild: 'Ligeramente Picante',
  spicy: 'Condimentado',
  hot: 'Picante',
  vegetarian: 'Vegetariano',
  vegan: 'Vegano',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: spanish};

export default buildTranslations(texts, 'nutritionalTags');
export const strings = buildConstants(texts, 'nutritionalTags', BUILD_COUNTRY);
