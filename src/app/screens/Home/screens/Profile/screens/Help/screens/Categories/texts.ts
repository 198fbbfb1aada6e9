import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  sectionsTitle: 'Temas de ayuda',
};

const portuguese = {
  sectionsTitle: 'Temas de Ajuda',
};

const texts = {es: spanish, pa: spanish, gt: spanish, cr: spanish, cl: spanish, pt: portuguese};

export default buildTranslations(texts, 'helpSections');
export const strings = buildConstants(texts, 'helpSections', BUILD_COUNTRY);
