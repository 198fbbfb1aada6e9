import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  creditCard: 'Tarjeta de crédito',
  giftcardDisabled: 'Las Gift Card solo pueden ser pagadas con métodos de pago online',
  giftcardApart:
    'Las Gift Card solo pueden ser pagadas con métodos de pago online, y esta tienda no los tiene. Cómpralas en un pedido aparte.',
};

const portuguese = {
  creditCard: 'Cartão de crédito',
  giftcardDisabled: 'Gift Card só podem ser pagas com métodos de pagamento online',
  giftcardApart:
    'Gift Card só podem ser pagas com métodos de pagamento online, que esta loja não tem. Compra-as num pedido à parte.',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'paymentMethod');
export const strings = buildConstants(texts, 'paymentMethod', BUILD_COUNTRY);
