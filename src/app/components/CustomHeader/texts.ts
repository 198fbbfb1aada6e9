import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  hotspot: 'Retiro en espacio público:',
  fornocar: 'Delivery a tu auto:',
  delivery: 'Entrega ·',
  pickUp: 'Recoger en Tienda:',
  selectAddress: 'Seleccione una tienda',
  withoutLocation: 'Ingrese su dirección',
  awayLocation: 'Parece que estás lejos de la dirección ingresada',
  storeAwayFromAddress: 'Tienes una tienda cercana. ¡Cambia a retiro y ahorra!',
};
const spain = {
  ...spanish,
  delivery: 'Pedido a domicilio:',
  pickUp: 'Pedido a recoger',
  storeAwayFromAddress: 'Hay una tienda cerca. Pásate a recoger tu pedido y ahorra.',
};
const chile = {
  ...spanish,
  delivery: 'Delivery ·',
  pickUp: 'Recoger en Local:',
};
const portuguese = {
  hotspot: 'Retirada em espaço público:',
  fornocar: 'Entrega não seu carro:',
  delivery: 'Entregar a:',
  pickUp: 'Levantamento na loja:',
  selectAddress: 'Seleciona uma loja',
  withoutLocation: 'Digite seu endereço',
  awayLocation: 'Parece que você está longe do endereço inserido',
  storeAwayFromAddress: 'Tens uma loja nas proximidades. Recolhe a tua encomenda na loja epoupa.',
};

const texts = {es: spain, cl: chile, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customHeader');
export const strings = buildConstants(texts, 'customHeader', BUILD_COUNTRY);
