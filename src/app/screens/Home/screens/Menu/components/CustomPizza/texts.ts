import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {addBy: 'Agregar por', next: 'Siguiente', modify: 'Personalizar'};
const spain = {...spanish, addBy: 'Añadir por'};
const portuguese = {addBy: 'Adicionar ao carrinho', next: 'Seguinte', modify: 'Personalizar'};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'customPizza');
export const strings = buildConstants(texts, 'customPizza', BUILD_COUNTRY);
