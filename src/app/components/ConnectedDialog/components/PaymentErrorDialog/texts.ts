import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  retryButton: 'Volver a intentar',
  title: 'Se ha producido un error',
  description: 'Hubo un problema técnico con tu pago. Por favor inténtalo de nuevo.',
  cardErrorTitle: 'Ocurrió un problema con tu método de pago',
  cardErrorSubtitle: 'Por favor, inténtalo de nuevo o utiliza otro método de pago.',
  paymentErrorTitle: 'Ocurrió un problema con tu método de pago',
  paymentErrorSubtitle:
    'La tarjeta puede estar caducada, sin fondos o desactivada para el pago online. Inténtalo de nuevo con otra tarjeta o cambiando el método de pago.',
  notAuthorizedErrorTitle: 'Pago no autorizado',
  notAuthorizedErrorSubtitle: 'Por favor, inténtalo de nuevo o utiliza otro método de pago.',
};
const portuguese = {
  retryButton: 'Voltar a tentar',
  title: 'Ocorreu um erro',
  description: 'Houve um problema técnico com seu pagamento. Por favor, tente novamente',
  cardErrorTitle: 'Ocorreu um problema com o teu cartão',
  cardErrorSubtitle: 'Por favor volta a tentar, tenta com outro cartão ou altera a forma de pagamento.',
  paymentErrorTitle: 'Ocorreu um problema com o processo de pagamento',
  paymentErrorSubtitle: 'Por favor volta a tentar, tenta com outro cartão ou altera a forma de pagamento.',
  notAuthorizedErrorTitle: 'Pagamento não autorizado',
  notAuthorizedErrorSubtitle:
    'Por favor contacta a tua entidade bancária, tenta outro cartão ou altera a forma de pagamento.',
};

const texts = {es: spanish, cl: spanish, pa: spanish, gt: spanish, cr: spanish, pt: portuguese};

export default buildTranslations(texts, 'paymentErrorDialog');
export const strings = buildConstants(texts, 'paymentErrorDialog', BUILD_COUNTRY);
