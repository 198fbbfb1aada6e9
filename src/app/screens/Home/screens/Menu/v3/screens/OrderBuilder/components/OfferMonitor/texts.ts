import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  addToCart: 'Añadir al carrito',
  buyNow: 'Comprar ahora',
  baseComboPrice: 'Precio base combo',
  sauce: 'Salsa',
  total: 'Total pedido:',
  confirm: 'Confirmar',
};
const portuguese = {
  addToCart: 'Adicionar ao Pedido',
  buyNow: 'Comprar agora',
  baseComboPrice: 'Preço base do combo',
  sauce: 'Molho',
  total: 'Total pedido:',
  confirm: 'Confirmar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'offerMonitor');
export const strings = buildConstants(texts, 'offerMonitor', BUILD_COUNTRY);
