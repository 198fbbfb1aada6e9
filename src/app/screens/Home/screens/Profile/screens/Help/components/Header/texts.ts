import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Bienvenido al Centro de ayuda',
  subtitle: '¿En qué te podemos ayudar?',
};

const portuguese = {
  title: 'Bem-vindo ao centro de ajuda',
  subtitle: 'Em que te podemos ajudar?',
};

const texts = {es: spanish, pa: spanish, gt: spanish, cr: spanish, cl: spanish, pt: portuguese};

export default buildTranslations(texts, 'helpSections');
export const strings = buildConstants(texts, 'helpSections', BUILD_COUNTRY);
