import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Verificar cuenta',
  subtitle: 'Ingresa el código que recibiste en tu email y la nueva contraseña que quieres usar',
  password: 'Contraseña',
  updatePassword: 'Actualizar contraseña',
};
const portuguese = {
  title: 'Verificar Conta',
  subtitle: 'Introduz o código que recebeste no teu email e a nova contrasenha que queres usar',
  password: 'Contrasenha',
  updatePassword: 'Atualizar senha',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'passwordCodeVerification');
export const strings = buildConstants(texts, 'passwordCodeVerification', BUILD_COUNTRY);
