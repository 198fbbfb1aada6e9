import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  paymentMethods: 'Métodos de Pago',
  available: 'Disponibles',
  myCards: 'Tus tarjetas inscritas',
  cashNotAvailable:
    '*El pago en efectivo no se encuentra habilitado actualmente en esta tienda para compras mayores a {{0}}',
  helpText: '* Los datos de la tarjeta se solicitarán tras confirmar este pedido',
  infoRemoveCards:
    "Actualizamos el sistema y como parte de este proceso hemos eliminado las tarjetas inscritas. Puedes volver a registrar tus tarjetas utilizando la opción 'Agregar tarjeta'.",
  confirm: 'Confirmar',
  notCardsTitle: 'Aún no tienes tarjetas inscritas',
  notCardsMsg:
    'Para guardar tarjetas, elige la opción de pago "Tarjeta" al comprar y luego activa la opción "Guardar tarjeta para futuras compras".',
} as const;

const portuguese = {
  paymentMethods: 'Meios de Pagamento',
  available: 'Disponíveis',
  myCards: 'Os seus cartões registados',
  cashNotAvailable: '*Atualmente, o pagamento em dinheiro não está ativado nesta loja para compras acima de {{0}}',
  helpText: '* Os dados do cartão serão solicitados após confirmação desta encomenda',
  infoRemoveCards:
    "Actualizámos o sistema e, como parte deste processo, removemos os cartões registados. Pode voltar a registar os seus cartões utilizando a opção 'Adicionar cartão'.",
  confirm: 'Confirmar',
  notCardsTitle: 'Ainda não tens nenhum cartão registado.',
  notCardsMsg:
    'Para guardar cartões, escolhe a opção de pagamento "Cartão" ao comprar e depois ativa a opção "Guardar cartão para compras futuras".',
} as const;

const costaRica = {...spanish, myCards: 'Mis tarjetas de crédito'};

const texts = {cl: spanish, es: spanish, cr: costaRica, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'cards');
export const strings = buildConstants(texts, 'cards', BUILD_COUNTRY);
