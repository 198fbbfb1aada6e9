import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  giftCardItemTitle: 'Gift Card Crustline {{0}}',
  lastOrder: 'Tu Último pedido',
  repeatOrderTitle: '{{0}} artículos',
  repeatIndividualOrderTitle: '{{0}} artículo',
  repeatOrderAddToCart: 'Agregar al carrito',
  repeatOrderBuyOrder: 'Repetir pedido',
};
const portuguese = {
  giftCardItemTitle: 'Gift Card Crustline {{0}}',
  lastOrder: 'O teu Último pedido',
  repeatOrderTitle: '{{0}} artigos',
  repeatIndividualOrderTitle: '{{0}} artigos',
  repeatOrderAddToCart: 'Adicionar ao carrinho',
  repeatOrderBuyOrder: 'Repetir pedido',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'activeOrders');
export const strings = buildConstants(texts, 'activeOrders', BUILD_COUNTRY);
