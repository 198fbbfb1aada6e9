import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  invalidCode: 'El código introducido es inválido, intente nuevamente',
  defaultError: 'Hubo un error en la verificación, intente nuevamente.',
};
const portuguese = {
  invalidCode: 'O código introduzido não é válido, tente novamente',
  defaultError: 'Houve um erro na verificação',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'codeInput');
export const strings = buildConstants(texts, 'codeInput', BUILD_COUNTRY);
