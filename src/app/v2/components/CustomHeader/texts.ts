import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  selectAddress: 'Seleccione una tienda',
  hotspot: 'Retiro en espacio público:',
  fornocar: 'Delivery a tu auto:',
  pickUp: 'Recoger en Tienda:',
  delivery: 'Delivery · ',
};
const spain = {
  ...spanish,
  pickUp: 'Pedido a recoger',
  delivery: 'Pedido a domicilio:',
};
const chile = {...spanish, pickUp: 'Recoger en Local:'};
const portuguese = {
  selectAddress: 'Seleciona uma loja',
  hotspot: 'Retirada em espaço público:',
  fornocar: 'Entrega não seu carro',
  pickUp: 'Levantamento na loja:',
  delivery: 'Entregar a:',
};

const texts = {es: spain, cl: chile, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customHeaderV2');
export const strings = buildConstants(texts, 'customHeaderV2', BUILD_COUNTRY);
