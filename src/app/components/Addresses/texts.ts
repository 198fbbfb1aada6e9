import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  addressOther: 'Otro',
  addressHome: 'Mi casa',
  addressWork: 'Mi trabajo',
  addressCouple: 'Mi pareja o amig@',
  addAddress: 'Agregar dirección',
  noAddresses: 'No tienes direcciones guardadas',
};
const portuguese = {
  addressOther: 'Outros',
  addressHome: 'Casa',
  addressWork: 'Escritório',
  addressCouple: 'Companheira/o',
  addAddress: 'Adicionar morada',
  noAddresses: 'Não tens moradas guardadas',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'addresses');
export const strings = buildConstants(texts, 'addresses', BUILD_COUNTRY);
