import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {howManyPeople: 'Alcanza para estas personas'};
const portuguese = {howManyPeople: 'Alcance essas pessoas'};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'pizzaPortionButton');
export const strings = buildConstants(texts, 'pizzaPortionButton', BUILD_COUNTRY);
