import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  onlyDeliveryTitle: 'La tienda no se encuentra disponible para retiro en local',
  closedStore: 'La tienda se encuentra cerrada',
  onlyDeliveryMessage: 'Esta tienda sólo esta recibiendo pedidos por delivery.',
  onlyDeliverySubtitle: 'Los horarios de atención son los siguientes:',
  accept: 'Volver',
  futureOrder: 'La tienda se encuentra cerrada, pero puedes programar tu orden',
};
const portuguese = {
  onlyDeliveryTitle: 'Esta loja não está disponível para entrega local.',
  closedStore: 'A loja está fechada',
  onlyDeliveryMessage:
    'Esta loja está recebendo pedidos de entrega, verifique seu endereço se houver entrega disponível.',
  onlyDeliverySubtitle: 'As horas de atenção são as seguintes:',
  accept: 'Voltar',
  futureOrder: 'A loja está fechada, mas você pode programar seu pedido',
};

const texts = {
  es: spanish,
  cl: spanish,
  cr: {...spanish, title: 'La tienda se encuentra cerrada'},
  gt: spanish,
  pa: spanish,
  pt: portuguese,
};

export default buildTranslations(texts, 'businessHoursDialog');
export const strings = buildConstants(texts, 'businessHoursDialog', BUILD_COUNTRY);
