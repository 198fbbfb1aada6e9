import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {half: 'Mitad {{0}}', all: 'Toda'} as const;
const spain = {...spanish, all: 'Entera'};
const portuguese = {half: 'Metade {{0}}', all: 'Toda'} as const;

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customCheckbox');
export const strings = buildConstants(texts, 'customCheckbox', BUILD_COUNTRY);
