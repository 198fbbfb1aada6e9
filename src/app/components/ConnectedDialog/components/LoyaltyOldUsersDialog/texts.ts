import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  knowMore: 'Quiero saber más',
  goShopping: 'Ir a comprar',
  headerTitle: 'Nuevo programa Forno Puntos',
  title: '¡Este es el comienzo de una gran relación!',
  textInfo:
    'El primer mordisco a nuestras pizzas nunca se olvida. Bienvenid@ a esta nueva gran aventura llena de sorpresas y beneficios.',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: spanish};

export default buildTranslations(texts, 'loyaltyOldsUsers');
export const strings = buildConstants(texts, 'loyaltyOldsUsers', BUILD_COUNTRY);
