import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: '¿Te gusta la app?',
  subtitle: '¡Comparte tu código!',
  message:
    'Si compartes este código con tus amigos, ellos obtendrán un {{0}}% de descuento en su primera compra utilizando nuestra App y tú ganarás {{1}} Forno Puntos. ¡Así de fácil!',
  usedTimes: 'Tu código ha sido utilizado {{0}} veces',
  singleUsedTimes: 'Tu código ha sido utilizado 1 vez',
  noUsedTimes: 'Tu código no ha sido utilizado todavía',
  notApplicable: '* Descuento no válido para promociones',
  shareTitle: '¡Descuento en tu primer compra!',
  shareMessage:
    '¡Quiero que conozcas Crustline y te regalo un {{1}}% de descuento!\nDescarga la app, haz tu pedido e ingresa el siguiente código antes de pagar: \n\n{{2}}\n\n* El descuento no es válido para promociones.\n',
  shareError: 'Hubo un problema al compartir tu código, intenta de nuevo.',
} as const;
const portuguese = {
  title: 'Você gosta do app?',
  subtitle: '¡Compartilhe seu código!',
  message:
    'Se partilhares este código com os teus amigos, eles terão {{0}}% de desconto no seu primeiro pedido e tu ganharás {{1}} Forno Pontos. Assim é fácil!',
  usedTimes: 'O teu código foi utilizado {{0}} vezes',
  singleUsedTimes: 'Seu código foi usado uma vez',
  noUsedTimes: 'Seu código ainda não foi usado',
  notApplicable: '* Desconto não válido para promoções',
  shareTitle: 'Desconto na sua primeira compra!',
  shareMessage:
    'Quero que você conheça o Crustline e eles te deram {{1}}% de desconto!\nBaixe o aplicativo, faça seu pedido e digite o seguinte código antes de pagar: \n\n{{2}}\n\n* O desconto não é válido para promoções.\n',
  shareError: 'Ocorreu um problema ao compartilhar seu código, tente novamente.',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'inviteFriendsCard');
export const strings = buildConstants(texts, 'inviteFriendsCard', BUILD_COUNTRY);
