import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {limitFreeExtras: 'Elige hasta {{0}} carnes gratis'} as const;
const portuguese = {limitFreeExtras: 'Os {{0}} primeiros são gratuitos'} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customCheckboxList');
export const strings = buildConstants(texts, 'customCheckboxList', BUILD_COUNTRY);
