import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  yourOrderInclude: 'Tu pedido incluye',
  freeSauces: '{{0}} salsas de ajo gratuitas.',
  wantSauces: '¡Las quiero!',
  addExtraSauces: 'Si quieres más, añádelas aquí:',
} as const;
const portuguese = {
  yourOrderInclude: 'A tua encomenda inclui',
  freeSauces: '{{0}} molhos de alho gratuitos.',
  wantSauces: 'Eu quero!',
  addExtraSauces: 'Se queres mais, adiciona-os aqui:',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'extraSauces');
export const strings = buildConstants(texts, 'extraSauces', BUILD_COUNTRY);
