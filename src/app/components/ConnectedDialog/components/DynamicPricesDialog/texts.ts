/*
 * Holds the wording for promotion offers, in Spanish with one Costa Rican change and in
 * Portuguese. Several titles are split into a beginning and an end, so that a name can stand
 * between them in another style. The table is exported as translations and as `strings` for the
 * build's country.
 */
import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

/**
 * Spaces at the edges of the split titles are part of the text, because the dialog joins the
 * pieces without adding any. "Agrega " and " por sólo {{0}} más…" around a product name read as
 * one sentence. `save` likewise starts with two spaces, as it directly follows the price.
 */
const spanish = {
  accept: 'Confirmar',
  addToCart: '+ Añadir al carrito',
  appliedPromosTitle: 'Por solo {{0}} agregar ',
  appliedPromosTitleEnd: ' y modifica tu pedido a una promoción',
  close: 'NO, GRACIAS',
  comboDetectedTitle: '¡Desbloqueaste una promoción!',
  comboDetectedMessage: 'Cambiamos los siguientes productos por una promoción que te hará un descuento: {{0}}',
  combosDetectedTitle: '¡Desbloqueaste varias promociones!',
  combosDetectedMessage: 'Cambiamos los siguientes productos por varias promociones que te harán un descuento: {{0}}',
  offerCompletionsTitleBeggining: 'Agrega ',
  offerCompletionsTitleEnd: ' por sólo {{0}} más y desbloquea una promoción.',
  offerCompletionsTitleEndFree: ' gratis y desbloquea una promoción.',
  save: '  Ahórrate {{0}}',
  noCoupons: 'Al aceptar, se invalida el uso de cupones.',
} as const;
/**
 * Changes the verb form alone; later changes to the Spanish base carry over to Costa Rica.
 */
const costaRican = {...spanish, offerCompletionsTitleBeggining: 'Agregá '};
const portuguese = {
  accept: 'Confirmar',
  addToCart: '+ Adicionar ao carrinho',
  appliedPromosTitle: 'Por apenas {{0}} adicione ',
  appliedPromosTitleEnd: ' e altera o teu pedido para uma promoção',
  close: 'NÃO, OBRIGADO',
  comboDetectedTitle: 'Você desbloqueou uma promoção!',
  comboDetectedMessage: 'Trocamos os seguintes produtos por uma promoção que lhe dará um desconto: {{0}}',
  combosDetectedTitle: 'Você desbloqueou várias promoções!',
  combosDetectedMessage: 'Trocamos os seguintes produtos por várias promoções que lhe darão um desconto: {{0}}',
  offerCompletionsTitleBeggining: 'Adicionar ',
  offerCompletionsTitleEnd: ' por apenas {{0}} mais e desbloquea uma promoção',
  offerCompletionsTitleEndFree: ' adicione de graça e desbloqueie uma promoção.',
  save: '  Salve-se {{0}}',
  noCoupons: 'Ao aceitar, o uso de cupons é invalidado.',
} as const;

const texts = {es: spanish, cl: spanish, cr: costaRican, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'dynamicPricesDialog');
export const strings = buildConstants(texts, 'dynamicPricesDialog', BUILD_COUNTRY);
