import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {modify: 'Personalizar', size: 'Tamaño', crust: 'Tipo de Masa', add: 'Agregar'};
const spain = {...spanish, add: 'Añadir'};
const portuguese = {modify: 'Personalizar', size: 'Tamanho', crust: 'Tipo de Massa', add: 'Adicionar'};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'sideModal');
export const strings = buildConstants(texts, 'sideModal', BUILD_COUNTRY);
