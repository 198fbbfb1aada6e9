import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {myCoupons: 'Mis cupones', noCoupons: 'No tienes cupones usados', used: 'Usado'};
const portuguese = {myCoupons: 'Meus cupões', noCoupons: 'Não tens cupões usados', used: 'Usado'};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'coupons');
export const strings = buildConstants(texts, 'coupons', BUILD_COUNTRY);
