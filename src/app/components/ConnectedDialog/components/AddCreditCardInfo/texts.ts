import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Agregar Tarjeta',
  cardNumberTitle: 'Número en la tarjeta',
  expirationDateTitle: 'Vencimiento',
  cardCodePlaceholder: '123',
  cardCodeLabel: 'Código de seguridad',
  accept: 'Guardar',
  deny: 'Cerrar',
  cardNotAllowed:
    'Aceptamos tarjetas de crédito o débito Visa o Mastercard. Por el momento no aceptamos American Express en Pago Online.',
  cardNumber: '1234 1234 1234 1234',
  expirationDate: 'mmyy',
};

const centralAmerica = {
  ...spanish,
  cardNotAllowed: '* Aceptamos tarjetas de crédito o débito Visa, Mastercard o American Express',
  expirationDate: 'mm/yy',
};

const pt = {
  ...spanish,
  title: 'Adicionar cartão',
  cardNumberTitle: 'Número do cartão',
  expirationDateTitle: 'Expiração',
  cardCodeLabel: 'Código de segurança',
  deny: 'Fechar',
  cardNotAllowed:
    'Aceitamos cartões de crédito ou débito Visa ou Mastercard. No momento não aceitamos American Express em pagamentos online.',
};

const texts = {cl: spanish, es: spanish, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt};

export default buildTranslations(texts, 'AddCreditCardInfo');
export const strings = buildConstants(texts, 'AddCreditCardInfo', BUILD_COUNTRY);
