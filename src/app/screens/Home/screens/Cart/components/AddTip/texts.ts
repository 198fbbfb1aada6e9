import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  tipDescription: 'Sin los repartidores, tu pedido no llegaría a ti. ¡Agradéceles con una propina!',
  notNow: 'No ahora',
  anotherAmount: 'Otro monto',
  NotForNow: 'Por ahora no',
  addExtraTip: 'Añade un extra al repartidor',
};
const portuguese = {
  tipDescription: 'Sem os entregadores, seu pedido não chegaria até você. Agradeça-os com uma gorjeta!',
  notNow: 'Não agora',
  anotherAmount: 'Outra quantia',
  NotForNow: 'Por enquanto não',
  addExtraTip: 'Adicionar gorjeta extra',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'addTip');
export const strings = buildConstants(texts, 'addTip', BUILD_COUNTRY);
