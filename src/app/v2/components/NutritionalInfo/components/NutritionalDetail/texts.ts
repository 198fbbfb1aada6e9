import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  nutritionalInfoTooltip: 'Info nutricional',
  calories: 'Calorías ',
  grams: 'Gramos ',
  perPortion: 'p/ trozo: ',
};
const portuguese = {
  nutritionalInfoTooltip: 'Informação nutricional',
  calories: 'Calorias ',
  grams: 'Gramas ',
  perPortion: 'p/ porção: ',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'nutritionalDetail');
export const strings = buildConstants(texts, 'nutritionalDetail', BUILD_COUNTRY);
