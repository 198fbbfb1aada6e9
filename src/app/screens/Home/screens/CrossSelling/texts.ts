import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Agrégale más sabor a tu pedido',
  noPromotedProducts: 'No se han encontrado productos promocionados',
  continue: 'Continuar al pago',
  noThank: 'No, gracias',
};
const portuguese = {
  title: 'Não fiques com fome',
  noPromotedProducts: 'Nenhum produto promovido encontrado',
  continue: 'Continue com o pagamento',
  noThank: 'Não, obrigado',
};

const texts = {
  es: {...spanish, title: 'No te quedes con hambre'},
  cl: spanish,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: portuguese,
};

export default buildTranslations(texts, 'crossSelling');
export const strings = buildConstants(texts, 'crossSelling', BUILD_COUNTRY);
