import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  useDirection: 'Establecer ubicación',
  fixDirection:
    'Deja presionado por 5 segundos el pin rojo y mueve a tu ubicación para asegurar la entrega correcta de tu pedido',
  tellUsYourAddress: '¿Dónde quieres pedir hoy?',
  addressInstructions: 'Para comenzar indícanos la dirección y número donde recibirás tu pedido.',
};
const panama = {
  ...spanish,
  fixDirection:
    'Manten presionado por 5 segundos el pin rojo y mueve a tu ubicación para asegurar la entrega correcta de tu pedido',
};
const portuguese = {
  useDirection: 'Defina localização',
  fixDirection: 'Mova o alfinete para sua localização para garantir a entrega correta do seu pedido',
  tellUsYourAddress: 'Onde você quer encomendar hoje?',
  addressInstructions: 'Para começar, indique-nos a morada e o número onde receberá a sua encomenda.',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: panama, pt: portuguese};

export default buildTranslations(texts, 'fixLocation');
export const strings = buildConstants(texts, 'fixLocation', BUILD_COUNTRY);
