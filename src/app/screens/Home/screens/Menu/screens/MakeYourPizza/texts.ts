import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {modify: 'Personalizar', add: 'Agregar'};
const spain = {...spanish, add: 'Añadir'};
const portuguese = {modify: 'Personalizar', add: 'Adicionar'};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'makeYourPizza');
export const strings = buildConstants(texts, 'makeYourPizza', BUILD_COUNTRY);
