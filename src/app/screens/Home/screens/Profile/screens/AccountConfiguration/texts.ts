import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  name: 'Nombre',
  email: 'Email',
  phone: 'Teléfono',
  birthdate: 'Fecha de nacimiento',
  idNumber: 'RUT (Opcional)',
  lockText: 'Si deseas modificar tu información personal debes',
  sendContactRequest: 'enviar una solicitud aquí.',
  save: 'Guardar',
  changePhone: 'Cambiar Teléfono',
  changePassword: 'Cambiar Contraseña',
  deleteAccount: 'Eliminar cuenta',
};
const portuguese = {
  name: 'Nome',
  email: 'Email',
  phone: 'Telefone',
  birthdate: 'Data de nascimento',
  idNumber: 'RUT (Opcional)',
  lockText: 'Se pretendes alterar a tua informação pessoal deves',
  sendContactRequest: 'enviar um pedido aqui.',
  save: 'Guardar',
  changePhone: 'Alterar Telefone',
  changePassword: 'Alterar senha de acesso',
  deleteAccount: 'Eliminar conta',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'accountConfiguration');
export const strings = buildConstants(texts, 'accountConfiguration', BUILD_COUNTRY);
