import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  settings: 'Configurar cuenta',
  youGot: 'Tienes',
  logout: 'Salir de la cuenta',
  accountSection: 'Mi cuenta',
  addresses: 'Mis Direcciones',
  coupons: 'Mis Cupones',
  myCards: 'Mis Tarjetas',
  myCompanies: 'Mis Empresas',
  doubtsSection: '¿Dudas?',
  contact: 'Contacto',
  help: 'Ayuda',
  termsAndConditions: 'Términos y condiciones',
  franchises: 'Franquicias',
  startRegister: 'Regístrate para empezar a sumar puntos',
  register: 'Regístrate',
  guest: 'Invitado',
  clipboardToast: 'Código copiado',
  version: 'Versión:',
};
const spain = {
  ...spanish,
  contact: 'Contacto & Atención al Cliente',
  termsAndConditions: 'Condiciones generales de venta',
};
const portuguese = {
  settings: 'Configurar conta',
  youGot: 'Tens',
  logout: 'Sair de conta',
  accountSection: 'Minha conta',
  addresses: 'Minhas moradas',
  coupons: 'Meus cupões',
  myCards: 'Meus cartões',
  myCompanies: 'Mis Empresas',
  doubtsSection: 'dúvidas',
  contact: 'Contacto',
  help: 'Ajuda',
  termsAndConditions: 'Termos e condições',
  franchises: 'Franquias',
  startRegister: 'Regista-te para começares a juntar pontos',
  register: 'Registra-te',
  guest: 'Convidado',
  clipboardToast: 'Código copiado',
  version: 'Versão:',
};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'profile');
export const strings = buildConstants(texts, 'profile', BUILD_COUNTRY);
