import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  confirmDefault: 'Sí',
  denyDefault: 'No',
};
const portuguese = {
  confirmDefault: 'Sim',
  denyDefault: 'Não',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customDialog');
export const strings = buildConstants(texts, 'customDialog', BUILD_COUNTRY);
