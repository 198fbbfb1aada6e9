import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  creditCard: 'Tarjeta de crédito',
  giftcardDisabled: 'Las Gift Card solo pueden ser pagadas con métodos de pago online',
};

const portuguese = {
  creditCard: 'Cartão de crédito',
  giftcardDisabled: 'Gift Card só podem ser pagas com métodos de pagamento online',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'paymentMethod');
export const strings = buildConstants(texts, 'paymentMethod', BUILD_COUNTRY);
