import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  successfulOrder: 'Tu pedido se ha realizado con éxito.',
  enjoyYourOrder: '¡Disfruta tu pedido de Crustline! ',
  youGot: 'Sumaste',
  goToOrder: 'Ir a mi pedido',
  confirm: 'Cerrar',
};
const spainAndChile = {...spanish, enjoyYourOrder: '¡Disfruta tu Crustline!'};
const portuguese = {
  successfulOrder: 'O teu pedido realizou-se com exito',
  enjoyYourOrder: 'Disfruta da tua pizza Crustline',
  youGot: 'Ganhaste',
  goToOrder: 'Ir para o meu pedido',
  confirm: 'Confirmar',
};

const texts = {es: spainAndChile, cl: spainAndChile, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'orderCreatedDialog');
export const strings = buildConstants(texts, 'orderCreatedDialog', BUILD_COUNTRY);
