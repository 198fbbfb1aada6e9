import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  fromPrice: 'Desde {{0}}',
  discount: '{{0}}% Off',
} as const;
const spain = {
  ...spanish,
  discount: '{{0}}% de Descuento',
} as const;
const portuguese = {
  fromPrice: 'Desde {{0}}',
  discount: '{{0}}% de Desconto',
} as const;

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'offerItemDetails');
export const strings = buildConstants(texts, 'offerItemDetails', BUILD_COUNTRY);
