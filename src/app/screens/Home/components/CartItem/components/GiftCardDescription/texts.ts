import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  for: '• Para',
  digitalDelivery: 'Entrega digital. ',
  inMinutes: 'El destinatario recibirá la Gift Card luego de confirmado el pago.',
};
const portuguese = {...spanish, inMinutes: 'O destinatário receberá o Gift Card dentro de uns minutos.'};

const texts = {cl: spanish, es: spanish, cr: spanish, pa: spanish, gt: spanish, pt: portuguese};

export default buildTranslations(texts, 'giftcardDescription');
export const strings = buildConstants(texts, 'giftcardDescription', BUILD_COUNTRY);
