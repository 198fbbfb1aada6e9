import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {aproxTime: 'Entrega: {{0}} min aprox'} as const;
const portuguese = {aproxTime: 'Entrega: {{0}} min aproximadamente'} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'estimatedDeliveryTime');
export const strings = buildConstants(texts, 'estimatedDeliveryTime', BUILD_COUNTRY);
