import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  search: 'Buscar...',
};

const portuguese = {
  search: 'Procurar...',
};

const texts = {es: spanish, pa: spanish, gt: spanish, cr: spanish, cl: spanish, pt: portuguese};

export default buildTranslations(texts, 'helpSections');
export const strings = buildConstants(texts, 'helpSections', BUILD_COUNTRY);
