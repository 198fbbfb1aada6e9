import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: '¿Tienes un código promocional?',
  description:
    'Introduce tu código promocional o tarjeta de regalo a continuación para disfrutar de nuestras deliciosas ofertas.',
  placeholderCoupon: 'Ingresa tu código',
  apply: 'Aplicar',
  scannerButton: 'Escanea QR',
  validCoupon: '¡Cupón añadido correctamente!',
  validCouponCampaign: '¡Cupón válido! (aplican condiciones de campaña)',
  lostCode: 'Has cambiado de tienda, así que hemos quitado el código {{0}}. Puedes ingresarlo de nuevo.',
} as const;
const portuguese = {
  title: 'Tens um cupão ou Gift Card?',
  description:
    'Introduz o teu código promocional ou cartão de oferta abaixo para desfrutar das nossas deliciosas promoções.',
  placeholderCoupon: 'Introduz o teu código',
  apply: 'Adicionar',
  scannerButton: 'Ler QR',
  validCoupon: 'Cupão adicionado com sucesso!',
  validCouponCampaign: '¡Cupão válido! (aplicam-se as condições da campanha)',
  lostCode: 'Mudaste de loja, por isso retirámos o código {{0}}. Podes introduzi-lo de novo.',
} as const;

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'PromoCouponEntry');
export const strings = buildConstants(texts, 'PromoCouponEntry', BUILD_COUNTRY);
