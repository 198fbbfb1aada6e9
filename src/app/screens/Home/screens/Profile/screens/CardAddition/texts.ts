import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  defaultAddCardError: 'No se pudo agregar la tarjeta debido a que se rechazó el pago de verificación',
  cardAddition: 'Agregar tarjeta',
};

const pt = {
  defaultAddCardError: 'Não foi possível adicionar o cartão por falta de verificação',
  cardAddition: 'Adicionar cartão',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt};

export default buildTranslations(texts, 'cardAddition');
export const strings = buildConstants(texts, 'cardAddition', BUILD_COUNTRY);
