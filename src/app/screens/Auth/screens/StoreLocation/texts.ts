import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  howToArrive: 'Cómo llegar',
  mapError: 'Hubo un problema abriendo el mapa',
};
const portuguese = {
  howToArrive: 'Como chegar',
  mapError: 'Houve um problema ao abrir o mapa',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'storeLocation');
export const strings = buildConstants(texts, 'storeLocation', BUILD_COUNTRY);
