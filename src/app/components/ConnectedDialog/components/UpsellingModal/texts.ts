import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {somethingMissing: '¿Te faltó algo?', noThankYou: 'No, gracias', goToCheckout: 'Ir al Checkout'};
const costaRican = {...spanish, somethingMissing: '¿Querés pedir algo más?'};
const portuguese = {
  somethingMissing: 'Faltou alguma coisa?',
  noThankYou: 'Não, obrigado! ',
  goToCheckout: 'Ir para o Checkout',
};
const texts = {cl: spanish, es: spanish, cr: costaRican, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'upsellingModal');
export const strings = buildConstants(texts, 'upsellingModal', BUILD_COUNTRY);
