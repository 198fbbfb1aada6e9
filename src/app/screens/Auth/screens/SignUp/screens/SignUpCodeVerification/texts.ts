import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Validación',
  subtitle: 'Ingresa el código que recibiste en tu email para validar tu cuenta',
};
const portuguese = {
  title: 'Validação',
  subtitle: 'Introduz o código que recebeste no teu email para validares a tua conta',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'signupCodeVerification');
export const strings = buildConstants(texts, 'signupCodeVerification', BUILD_COUNTRY);
