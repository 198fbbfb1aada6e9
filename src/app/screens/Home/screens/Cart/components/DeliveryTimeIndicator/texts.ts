import {buildTranslations} from '@/config/texts';

const spanish = {
  deliveryTime: 'Tiempo de Entrega',
  inTheMoment: 'Lo antes posible',
  scheduledDelivery: 'Programado',
  edit: 'Editar',
};
const portuguese = {
  deliveryTime: 'Tempo de entrega',
  inTheMoment: 'O mais rápido possível',
  scheduledDelivery: 'Programado',
  edit: 'Editar',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'deliveryTimeIndicator');
