import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  changePhone: 'Cambiar teléfono',
  phone: 'Teléfono',
  password: 'Contraseña',
  save: 'Guardar',
  title: 'Verificación',
  subtitle: 'Ingresa el código que recibiste en tu email y la nueva contraseña que quieres usar',
  notAuthorized: 'Contraseña incorrecta',
  defaultUpdateError: 'Hubo un error al modificar el teléfono',
};
const portuguese = {
  changePhone: 'Alterar telefone',
  phone: 'Telefone',
  password: 'Contrasenha',
  save: 'Guardar',
  title: 'Verificação',
  subtitle: 'Introduz o código que recebeste no teu email e a nova contrasenha que queres usar',
  notAuthorized: 'Contrasenha incorrecta',
  defaultUpdateError: 'Houve um erro ao alterar o telefone',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'phoneConfiguration');
export const strings = buildConstants(texts, 'phoneConfiguration', BUILD_COUNTRY);
