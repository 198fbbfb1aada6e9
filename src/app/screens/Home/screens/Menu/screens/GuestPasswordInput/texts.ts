import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: '¡Únete al club!',
  accumulate: 'Acumula ',
  fornoPoints: 'Forno Ptos',
  redeemForFood: ' para canjear por comida, guarda tus direcciones y más!',
  password: 'Contraseña',
  description: 'Con tu compra actual acumulas ',
  confirm: 'Confirmar',
  goToOrders: 'Saltar e ir a mi pedido',
};
const centralAmerican = {...spanish, fornoPoints: 'Forno Puntos'};
const portuguese = {
  title: 'Junta-te ao clube!',
  accumulate: 'Acumula ',
  fornoPoints: 'Pontos Forno',
  redeemForFood: ' para trocar por pizzas, guarda as tuas moradas e muito mas!',
  password: 'Contrasenha',
  description: 'Com a tua compra acumulas ',
  confirm: 'Confirmar',
  goToOrders: 'Passar à frente e ir para meu pedido',
};

const texts = {
  es: spanish,
  cl: spanish,
  cr: centralAmerican,
  gt: centralAmerican,
  pa: centralAmerican,
  pt: portuguese,
};

export default buildTranslations(texts, 'guestPasswordInput');
export const strings = buildConstants(texts, 'guestPasswordInput', BUILD_COUNTRY);
