import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  generatingOrder: 'Tu pedido se está generando',
  digitalOrder: 'Pedido digital',
  deliveryTo: 'Delivery a',
  pickUpIn: 'Retiro en',
  fornocarPickUpIn: 'Delivery a tu auto en',
  total: 'Total:   {{0}}',
  cancelOrder: 'Deshacer pedido',
} as const;
const spain = {...spanish, generatingOrder: 'Estamos procesando tu pedido'};
const portuguese = {
  generatingOrder: 'Estamos a processar a tua encomenda',
  digitalOrder: 'Pedido digital',
  deliveryTo: 'Entregar a',
  pickUpIn: 'Retirada em',
  fornocarPickUpIn: 'Entrega não seu carro em',
  total: 'Total:   {{0}}',
  cancelOrder: 'Desfazer o pedido',
} as const;

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'orderCreatingDialog');
export const strings = buildConstants(texts, 'orderCreatingDialog', BUILD_COUNTRY);
