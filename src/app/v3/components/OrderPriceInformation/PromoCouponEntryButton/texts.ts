import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  logInToUseYourCode: 'Inicia sesión para usar tu código',
  haveACode: '¿Tienes un código promocional?',
  couponDisabled: 'No es posible ingresar un cupón o Gift Card para la compra de Gift Cards.',
};
const portuguese = {
  logInToUseYourCode: 'Faça login para usar seu código',
  haveACode: 'Tens um cupão ou Gift Card?',
  couponDisabled: 'Não é possível usar um cupão ou Gift Card para a compra de Gift Cards.',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'PromoCouponEntryButton');
export const strings = buildConstants(texts, 'PromoCouponEntryButton', BUILD_COUNTRY);
