import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  pickUpOrDelivery: '¿Dónde quieres pedir hoy?',
  modifyLocation: 'Modificar',
  seeMap: 'Ver mapa',
  confirmAndContinue: 'Confirmar',
  aproxTime: '{{0}} min aprox',
  outOfCoverageArea: 'Fuera del área de cobertura',
  directionWrong: 'No encontramos locales cercanos a la dirección introducida',
  modifyBtn: 'Modificar dirección',
} as const;
const centralAmerica = {...spanish, directionWrong: 'No encontramos locales cercanos a la dirección ingresada'};
const portuguese = {
  pickUpOrDelivery: 'Onde vai a encomendar hoje?',
  modifyLocation: 'Modificar',
  seeMap: 'Ver mapa',
  confirmAndContinue: 'Confirmar',
  aproxTime: '{{0}} min aproximadamente',
  outOfCoverageArea: 'Fora da área de cobertura',
  directionWrong: 'Não encontramos locais próximos à morada indicada',
  modifyBtn: 'Modificar morada',
} as const;

const texts = {es: spanish, cl: spanish, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'pickupordelivery');
export const strings = buildConstants(texts, 'pickupordelivery', BUILD_COUNTRY);
