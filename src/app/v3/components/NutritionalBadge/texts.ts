import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  mild: 'Ligeramente picante',
  spicy: 'Condimentado',
  hot: 'Picante',
  vegetarian: 'Vegetariano',
  vegan: 'Vegano',
};
const portuguese = {
  mild: 'ligeiramente picante',
  spicy: 'Apimentado',
  hot: 'Picante',
  vegetarian: 'Vegetariano',
  vegan: 'Vegano',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'NutritionalBadge');
export const strings = buildConstants(texts, 'NutritionalBadge', BUILD_COUNTRY);
