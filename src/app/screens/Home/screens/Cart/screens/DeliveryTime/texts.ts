import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  deliveryTime: 'Tiempo de entrega',
  inTheMoment: 'Lo antes posible',
  scheduledDelivery: 'Hora programada',
  waitTime: 'Elije el tiempo de espera',
  confirm: 'Confirmar',
};
const portuguese = {
  deliveryTime: 'Tempo de entrega',
  inTheMoment: 'O mais rápido possível',
  scheduledDelivery: 'Horário agendado',
  waitTime: 'Escolha o tempo de espera',
  confirm: 'Confirme',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'deliveryTime');
export const strings = buildConstants(texts, 'deliveryTime', BUILD_COUNTRY);
