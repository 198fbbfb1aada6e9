import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  address: 'Dirección',
  dispatchNotes: 'Nota de despacho',
  apartmentDetails: 'Piso/Oficina',
  addressKind: 'Esta es la dirección de mi:',
  missingStreetNumberMsg: 'Dirección completa requerida',
  home: 'Mi Casa',
  work: 'Mi Trabajo',
  couple: 'Mi pareja o amig@',
  other: 'Otro',
  save: 'Guardar',
};
const portuguese = {
  address: 'Morada',
  dispatchNotes: 'Comentários de entrega',
  apartmentDetails: 'Andar/Escritório',
  addressKind: 'Esta é a morada da/e minha/meu:',
  missingStreetNumberMsg: 'Morada completa requerida',
  home: 'Casa',
  work: 'Trabalho',
  couple: 'Companheiro/a',
  other: 'Outro',
  save: 'Guardar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'handleAddress');
export const strings = buildConstants(texts, 'handleAddress', BUILD_COUNTRY);
