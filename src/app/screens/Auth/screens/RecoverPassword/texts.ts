import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  forgotYourPassword: 'Verificar cuenta',
  enterYourEmailAndRecover: 'Ingresa tu mail y te enviaremos los pasos a seguir para recuperarla',
  email: 'Email',
  send: 'Enviar',
  emailValidation: 'El email es inválido',
  userDoesNotExist: 'El usuario no existe',
  notVerifiedUser: 'No tenemos verificado tu email o teléfono',
  limitExceeded: 'Límite de intentos excedidos',
  defaultRecoverPasswordError: 'Hubo un error reestableciendo la contraseña',
};
const spain = {
  ...spanish,
  enterYourEmailAndRecover: 'Introduce tu mail y te enviaremos los pasos a seguir para recuperarla',
};
const chile = {...spanish, notVerifiedUser: 'No tenemos registrado o verificado tu email o teléfono'};
const portuguese = {
  forgotYourPassword: 'Verificar Conta',
  enterYourEmailAndRecover: 'Introduz o teu email e enviremos os passos para a poderes recuperar',
  email: 'Email',
  send: 'Enviar',
  emailValidation: 'O email é inválido',
  userDoesNotExist: 'O usuário não existe',
  notVerifiedUser: 'Não temos os teus dados confirmados (email ou telefone móvel)',
  limitExceeded: 'Número de tentativas excedidas',
  defaultRecoverPasswordError: 'Houve um erro ao tentar restabelecer a contrasenha',
};

const texts = {es: spain, cl: chile, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'forgotPassword');
export const strings = buildConstants(texts, 'forgotPassword', BUILD_COUNTRY);
