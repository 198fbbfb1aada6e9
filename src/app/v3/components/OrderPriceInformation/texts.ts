import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  promoTotalSaving: '¡Estás ahorrando {{0}} con las promos!',
  subtotal: 'Subtotal:',
  pinnedDelivery: 'Entrega',
  free: 'Gratis',
  remove: 'Remover',
  couponCode: 'Cupón “{{0}}”',
} as const;
const portuguese = {
  promoTotalSaving: 'Está a poupar {{0}} em promoções!',
  subtotal: 'Subtotal:',
  pinnedDelivery: 'Taxa de entrega',
  free: 'Livre',
  remove: 'Remover',
  couponCode: 'Cupão “{{0}}”',
} as const;

const texts = {
  es: {...spanish, pinnedDelivery: 'Servicio de entrega'},
  cl: {...spanish, pinnedDelivery: 'Delivery'},
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: portuguese,
};

export default buildTranslations(texts, 'OrderPriceInformation');
export const strings = buildConstants(texts, 'OrderPriceInformation', BUILD_COUNTRY);
