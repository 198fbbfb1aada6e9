import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  changePassword: 'Cambiar contraseña',
  oldPassword: 'Contraseña actual',
  newPassword: 'Nueva contraseña',
  save: 'Guardar',
  invalidPassword: 'Contraseña inválida',
  limitExceeded: 'Límite excedido para restablecer contraseña. Espere unos minutos y reintente nuevamente',
  defaultChangePasswordError: 'Hubo un error al cambiar la contraseña. Vuelva a intentarlo',
};
const portuguese = {
  changePassword: 'Alterar senha',
  oldPassword: 'Senha actual',
  newPassword: 'Nova senha',
  save: 'Guardar',
  invalidPassword: 'Senha inválida',
  limitExceeded: 'Limite temporal excedido para restabelecer nova senha. Espere uns minutos e volte a tentar',
  defaultChangePasswordError: 'Aconteceu um erro ao alterar a senha. Volta a tentar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'passwordConfiguration');
export const strings = buildConstants(texts, 'passwordConfiguration', BUILD_COUNTRY);
