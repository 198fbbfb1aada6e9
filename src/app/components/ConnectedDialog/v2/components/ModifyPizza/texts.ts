import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {modify: 'Personalizar', add: 'Agregar'};
const spain = {...spanish, add: 'Añadir'};
const portuguese = {modify: 'Personalizar', add: 'Adicionar'};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'modifyPizzaDialog');
export const strings = buildConstants(texts, 'modifyPizzaDialog', BUILD_COUNTRY);
