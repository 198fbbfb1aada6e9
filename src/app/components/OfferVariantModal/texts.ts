import {buildTranslations} from '@/config/texts';

const spanish = {chooseYourPromo: 'Elige tu promoción'};
const texts = {
  es: spanish,
  cl: spanish,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: {chooseYourPromo: 'Escolha a sua promoção'},
};

export default buildTranslations(texts, 'offerVariantModal');
