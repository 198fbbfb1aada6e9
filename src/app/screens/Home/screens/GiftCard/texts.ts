import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  description: 'Esta Gift Card es digital. El receptor recibirá un correo con los detalles e instrucciones de uso.',
  expiration: 'La Gift Card tiene una vigencia de {{0}} meses desde el momento de la compra.',
  usage: '* La tarjeta no se puede usar en productos con promociones.',
  addToCart: 'Agregar al carrito',
  buyNow: 'Comprar ahora',
  selectAmount: 'Selecciona el monto',
  cardDetails: 'Detalles de la Gift Card',
  nameLabel: 'Nombre del destinatario',
  emailLabel: 'Email del destinatario',
  fromLabel: 'De (tu nombre)',
  messageLabel: 'Mensaje (opcional)',
  messagePlaceholder: '¡Hola! Aquí tienes una tarjeta de regalo para que disfrutes en Crustline :)',
  leftCharacters: '{{0}} caracteres restantes',
  requiredError: 'Este campo es requerido',
  emailError: 'Ingresa un email válido',
  messageLengthError: 'El mensaje no debe exceder los {{0}} caracteres',
  termsError: 'Debes aceptar los términos y condiciones',
  acceptThe: 'Acepto los ',
  termsAndConditions: 'términos y condiciones',
  amountDiscount: '¡Pagas {{0}}!',
  discountDescription: 'Obtén tus Gift Cards por un precio promocional de descuento.',
  itemName: 'Gift Card Crustline {{0}}',
} as const;
const portuguese = {
  ...spanish,
  description: 'Este Gift Card é digital. O destinatário receberá um email com os detalhes e instruções de utilização.',
  expiration: 'O Gift Card tem uma validade de {{0}} meses desde o momento da compra.',
  addToCart: 'Adicionar ao carrinho',
  buyNow: 'Comprar agora',
  selectAmount: 'Seleciona o valor',
  cardDetails: 'Detalhes do Gift Card',
  nameLabel: 'Nome do destinatário',
  emailLabel: 'Email do destinatário',
  fromLabel: 'De (o teu nome)',
  messageLabel: 'Mensagem (opcional)',
  messagePlaceholder: 'Olá! Aqui tens um presente para aproveitares na Crustline :)',
  requiredError: 'Este campo é obrigatório',
  emailError: 'Insira um e-mail válido',
  messageLengthError: 'A mensagem não deve exceder {{0}} caracteres',
  termsError: 'Você deve aceitar os termos e condições',
  acceptThe: 'Eu aceito os ',
  termsAndConditions: 'termos e condições',
  amountDiscount: 'Pagas {{0}}!',
  discountDescription: 'Obtenha seus Gift Cards por um preço promocional de desconto.',
} as const;

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'giftcard');
export const strings = buildConstants(texts, 'giftcard', BUILD_COUNTRY);
