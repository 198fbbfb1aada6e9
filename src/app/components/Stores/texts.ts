import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  availableStores: 'Tiendas disponibles',
  outOfCoverageArea: 'Fuera del área de cobertura',
  directionWrong: 'No encontramos locales cercanos a la dirección ingresada',
};
const portuguese = {
  availableStores: 'Lojas disponíveis',
  outOfCoverageArea: 'Fora da área de cobertura',
  directionWrong: 'Não encontramos locais perto da morada introduzida',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'stores');
export const strings = buildConstants(texts, 'stores', BUILD_COUNTRY);
