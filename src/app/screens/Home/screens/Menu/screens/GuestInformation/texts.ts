import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  email: 'Email',
  name: 'Nombre',
  phone: 'Teléfono',
  continue: 'CONTINUAR',
  enter: 'Ingresar',
  description: 'Necesitamos tus datos para realizar el pedido',
  continueAsGuest: 'Continuar como invitado',
  acceptThe: ' Acepto las ',
  privacyPolicy: 'Políticas de privacidad ',
  andThe: 'y las ',
  termsAndConditions: 'Condiciones generales de venta.',
  completeUserInfo: '¡Un último paso!',
  completeUserInfoDescription: 'Para terminar tu registro es necesario que completes la siguiente información:',
};
const portuguese = {
  email: 'Email',
  name: 'Nome',
  phone: 'Telefone',
  continue: 'CONTINUAR',
  enter: 'Entrar',
  description: 'Necessitamos dos teus dados para efectuar o pedido',
  continueAsGuest: 'Continuar como convidado',
  acceptThe: ' Aceito as ',
  privacyPolicy: 'Políticas de privacidade ',
  andThe: 'e as ',
  termsAndConditions: 'Condições gerais de venda.',
  completeUserInfo: '¡Um último passo!!',
  completeUserInfoDescription: 'Para completar o teu registo, tens de preencher as seguintes informações:',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'guestInformation');
export const strings = buildConstants(texts, 'guestInformation', BUILD_COUNTRY);
