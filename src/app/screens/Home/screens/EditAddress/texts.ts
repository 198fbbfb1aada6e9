import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  useCurrentLocation: 'Usar mi ubicación actual',
  addressInstructions: 'Para comenzar indícanos la dirección y número donde recibirás tu pedido.',
  confirm: 'Comenzar mi pedido',
  confirmAndCheckout: 'Confirmar e ir al checkout',
  chooseTime: 'Elige una hora',
  helpMessageForAddress:
    'Ingresa tu dirección de la siguiente manera: [Nombre de calle o avenida] + [Número], [Zona o Colonia], [Ciudad]',
  orderWillSentTo: 'Tu pedido será enviado a:',
  IsntCorrectAddress: '¿No es la dirección correcta?',
  tellUsYourAddress: '¿Cómo quieres pedir hoy?',
  chooseDeliveryTime: 'Debes elegir una hora de entrega para continuar',
  pickAddress: 'Elige tu dirección en la lista para continuar',
};
const spain = {...spanish, chooseDeliveryTime: 'Selecciona una hora de entrega.'};
const centralAmerica = {
  ...spanish,
  tellUsYourAddress: '¿Cómo querés pedir hoy?',
  pickAddress: 'Elegí tu dirección en la lista para continuar',
};
const portuguese = {
  useCurrentLocation: 'Usar a minha localização actual',
  addressInstructions: 'Para começar, indica-nos a morada e o número onde receberás a tua encomenda.',
  confirm: 'Começar meu pedido',
  confirmAndCheckout: 'Confirmar e ir para o Checkout',
  chooseTime: 'Escolha um horário',
  tellUsYourAddress: 'Como queres pedir hoje?',
  chooseDeliveryTime: 'Você deve escolher um horário de entrega para continuar.',
  pickAddress: 'Escolhe a tua morada na lista para continuar',
};

const texts = {es: spain, cl: spanish, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'editAddress');
export const strings = buildConstants(texts, 'editAddress', BUILD_COUNTRY);
