import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  emptyText: 'Maestros pizzeros están esperando tu pedido. ¿Qué te apetece hoy?',
  emptyButton: 'Explora el menú ahora',
};
const portuguese = {
  emptyText: 'As melhores pizzas estão à espera pelo seu pedido. O que vai-lhe apetecer hoje?',
  emptyButton: 'Faça o seu pedido',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'emptyCart');
export const strings = buildConstants(texts, 'emptyCart', BUILD_COUNTRY);
