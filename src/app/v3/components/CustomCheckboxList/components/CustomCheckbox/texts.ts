import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  half: 'Mitad {{0}}',
  all: 'Toda',
  left: 'Izquierda',
  right: 'Derecha',
  normal: 'Normal',
  double: 'Doble',
} as const;
const spain = {...spanish, all: 'Entera'};
const portuguese = {
  half: 'Metade {{0}}',
  all: 'Toda',
  left: 'Esquerda',
  right: 'Direita',
  normal: 'Normal',
  double: 'Duplo',
} as const;

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'tooltipOptions');
export const strings = buildConstants(texts, 'tooltipOptions', BUILD_COUNTRY);
