import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  noConnection: 'Sin conexión',
  descriptionNoConnection: 'Para mostrarte el menú necesitamos tener conexión a internet',
  tryAgain: 'Intentar nuevamente',
};
const portuguese = {
  noConnection: 'Sem ligação',
  descriptionNoConnection: 'Para que te possamos mostrar o Menú necessitamos que haja uma ligação á internet',
  tryAgain: 'Voltar a tentar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'noConnection');
export const strings = buildConstants(texts, 'noConnection', BUILD_COUNTRY);
