import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  hello: 'Hola {{0}},',
  useCurrentLocation: 'Usar mi ubicación actual',
  tellUsYourAddress: '¿Dónde quieres pedir hoy?',
} as const;
const portuguese = {
  hello: 'Olá {{0}}',
  useCurrentLocation: 'Usar a minha localização actual',
  tellUsYourAddress: 'Onde você quer encomendar hoje?',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'enterAddress');
export const strings = buildConstants(texts, 'enterAddress', BUILD_COUNTRY);
