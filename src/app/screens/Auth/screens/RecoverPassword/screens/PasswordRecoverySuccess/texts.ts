import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: '¡Hecho!',
  subtitle: 'Tu contraseña ha sido cambiada con éxito',
  goToLogin: 'IR AL INGRESO',
  goBack: 'Volver',
};
const spain = {...spanish, goToLogin: 'IR AL INICIO DE SESIÓN'};
const portuguese = {
  title: '¡Feito!',
  subtitle: 'A tua contrasenha foi alterada com êxito',
  goToLogin: 'IR PARA O INICÍO DA SESSÃO',
  goBack: 'Voltar',
};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'passwordRecoverySuccess');
export const strings = buildConstants(texts, 'passwordRecoverySuccess', BUILD_COUNTRY);
