import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {half: 'Mitad {{0}}', all: 'Toda', double: 'Doble'} as const;
const spain = {...spanish, all: 'Entera'};
const portuguese = {half: 'Metade {{0}}', all: 'Todos', double: 'Duplo'} as const;

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'ingredientTooltipOptions');
export const strings = buildConstants(texts, 'ingredientTooltipOptions', BUILD_COUNTRY);
