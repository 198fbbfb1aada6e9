import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  didntArrive: 'No me llegó',
  send: 'Enviar',
  sentEmail: 'Código enviado. Si no te llega, espera unos minutos e intenta nuevamente.',
};
const portuguese = {
  didntArrive: 'Não me chegou',
  send: 'Enviar',
  sentEmail: 'Código enviado. Se não te chegar espera uns minutos e volta a tentar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'verifyCode');
export const strings = buildConstants(texts, 'verifyCode', BUILD_COUNTRY);
