import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  shortCalories: 'cal ',
  shortPerPortion: '/ trozo',
  portions: 'trozos',
};
const portuguese = {
  shortCalories: 'cal ',
  shortPerPortion: '/ porção',
  portions: 'porções',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'nutritionalInfoButton');
export const strings = buildConstants(texts, 'nutritionalInfoButton', BUILD_COUNTRY);
