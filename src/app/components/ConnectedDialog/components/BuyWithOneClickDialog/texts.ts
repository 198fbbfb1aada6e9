/*
 * Holds the wording of the one-click order dialog for each country, built up from a Spanish base
 * and a separate Portuguese set. The same table feeds two exports under one key: the translations,
 * and the `strings` functions for `BUILD_COUNTRY`. Keys become upper-case names there, as
 * `acceptThePolicy` becomes `ACCEPT_THE_POLICY`.
 */
import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

/**
 * `{{0}}` in `subtitle` takes the customer's name, the first argument of `SUBTITLE`.
 */
const spain = {
  title: '¡Estás a 1 clic de tu pedido!',
  subtitle: 'Hola {{0}}, revisa la siguiente información antes de confirmar tu compra:',
  payment: 'Pago',
  paymentMethods: 'Medios de pago',
  cancel: 'Cancelar pedido',
  acceptThePolicy: 'Al confirmar el pedido aceptas las',
  privacyPolicy: 'Políticas de privacidad',
  readAndAccepted: 'y declaro haber leído y aceptado nuestras',
  generalConditions: 'Condiciones generales de venta.',
  pinnedDelivery: 'Servicio de entrega',
  free: 'Gratis',
} as const;
const centralAmerica = {...spain, title: '¡Estás a 1 click de tu pedido!', pinnedDelivery: 'Entrega'};
/**
 * Builds on `centralAmerica`, so it keeps that title with "click" and replaces just the delivery
 * label.
 */
const chile = {...centralAmerica, pinnedDelivery: 'Delivery'};
const portuguese = {
  title: '¡Você está a 1 clique de seu pedido!',
  subtitle: 'Olá {{0}}, revise as seguintes informações antes de confirmar sua compra:',
  payment: 'Pagar',
  paymentMethods: 'Meios de pagamento',
  cancel: 'Cancelar pedido',
  acceptThePolicy: 'Ao confirmar o pedido, você aceita as',
  privacyPolicy: 'Políticas de privacidade',
  readAndAccepted: 'e declaro ter lido e aceito nossos',
  generalConditions: 'Condições gerais de venda.',
  pinnedDelivery: 'Taxa de entrega',
  free: 'Livre',
} as const;

const texts = {es: spain, cl: chile, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'orderCreatingDialog');
export const strings = buildConstants(texts, 'orderCreatingDialog', BUILD_COUNTRY);
