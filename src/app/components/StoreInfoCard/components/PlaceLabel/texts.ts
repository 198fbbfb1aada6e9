import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {hotspotLabel: 'Punto en espacio público', fornocarLabel: 'Delivery a tu auto'};
const portuguese = {hotspotLabel: 'Ponto no espaço público', fornocarLabel: 'Entrega não seu carro'};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'placeLabel');
export const strings = buildConstants(texts, 'placeLabel', BUILD_COUNTRY);
