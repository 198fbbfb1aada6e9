import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

// The checkout has a table of its own.
const spanish = {HalfOne: 'Mitad 1', HalfTwo: 'Mitad 2'};
const portuguese = {HalfOne: 'Metade 1', HalfTwo: 'Metade 2'};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'cart');
export const strings = buildConstants(texts, 'cart', BUILD_COUNTRY);
