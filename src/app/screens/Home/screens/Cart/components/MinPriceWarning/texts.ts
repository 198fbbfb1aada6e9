import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  addProductsForDelivery: 'Agrega más productos o ',
  changeToPickUp: 'Cambia a retiro',
  requiredForDelivery: 'Te faltan {{0}} para llegar al pedido mínimo de domicilio.',
  requiredForPoint: 'Para canjear tus Forno Puntos, tu pedido debe sumar al menos {{0}}.',
  addProductsForPoint: '¡Añade más productos y aprovecha tus puntos!',
} as const;
const portuguese = {
  addProductsForDelivery: 'Adicione mais produtos ou ',
  changeToPickUp: 'Mude para takeaway',
  requiredForDelivery: 'Faltam {{0}} para atingir o valor mínimo de entrega em domicílio.',
  requiredForPoint: 'Para trocar os teus Forno Pontos, a tua encomenda deve ter um total de pelo menos {{0}}.',
  addProductsForPoint: 'Adiciona mais produtos e aproveita os teus pontos!',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'minDeliveryWarning');
export const strings = buildConstants(texts, 'minDeliveryWarning', BUILD_COUNTRY);
