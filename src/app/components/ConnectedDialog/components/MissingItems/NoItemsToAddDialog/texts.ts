import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Lo sentimos',
  repeatOrderNoItemsMsg: 'Ninguno de los productos se encuentra en el menú actual',
  notSoldNowNoItemsMsg: 'Ninguno de los productos está disponible en este momento:',
  changeDeliveryNoItemsMsg: 'Ningún producto se encuentra en el nuevo menú',
  itemsUnavailableNoItemsMsg: 'Ninguno de los productos se encuentra en el menú actual',
  accept: 'Confirmar',
  deny: 'Cancelar',
  understood: 'Entendido',
};
const portuguese = {
  title: 'Pedimos desculpa',
  repeatOrderNoItemsMsg: 'Nenhum dos produtos escolhidos está disponível no menu actual',
  notSoldNowNoItemsMsg: 'Nenhum dos produtos está disponível neste momento:',
  changeDeliveryNoItemsMsg: 'Nenhum dos produtos se encontra disponível no novo menú',
  itemsUnavailableNoItemsMsg: 'Nenhum dos produtos escolhidos está disponível no menu actual',
  accept: 'Confirmar',
  deny: 'Cancelar',
  understood: 'Entendido',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'noItemsToAddDialog');
export const strings = buildConstants(texts, 'noItemsToAddDialog', BUILD_COUNTRY);
