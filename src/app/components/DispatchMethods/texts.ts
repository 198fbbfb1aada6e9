import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  seeMap: 'Ver mapa',
  deliveryDirectionRequired: 'Escribe tu dirección completa para habilitar la entrega a domicilio',
  availableStores: 'Tiendas disponibles',
  outOfCoverageArea: 'Fuera del área de cobertura',
  directionWrong: 'No encontramos locales cercanos a la dirección ingresada',
  apartmentDetailPlaceholder: 'Piso / Oficina / Casa',
  idToPickUp: '* Para retirar presenta tu documento de identidad',
  requiredValue: 'Campo requerido',
  storeIsClosed: 'La Tienda {{0}} se encuentra cerrada.',
  openTime: 'Abrimos a las {{0}}',
  openTomorrowTime: 'Abrimos mañana a las {{0}}',
  chooseTime: 'Elige una hora',
  deliveryTime: '35 min aprox.',
  nameStore: 'Desde Tienda {{0}}',
  Today: 'Hoy, ',
  later: 'Más tarde',
  now: 'Cuanto antes',
  timeIdOptionNow: 'now',
  timeIdOptionLater: 'later',
  warningText: 'Esta opción solo admite pagos digitales',
  Cancel: 'Cancelar',
  Confirm: 'Confirmar',
  pickTime: 'Debes seleccionar una hora para continuar',
  deliveryWarning: 'Completa tu dirección con el número de la calle para habilitar la entrega a domicilio.',
  deliveryDisabledMessage: 'Sin delivery a tu ubicación por el momento, pero puedes pedir con retiro en local.',
  indications: 'Indicaciones',
  openStore: 'Tienda abierta',
  closedStore: 'Tienda cerrada',
  futureOrderNotEnabled:
    'En este momento no podemos procesar tu pedido. Arma tu carrito y vuelve más tarde para finalizar tu compra. También puedes introducir una nueva dirección para explorar opciones de entrega adicionales.',
  selectedDay: '{{0}}, ',
  saveAddressMessage: 'Quiero guardar esta dirección',
  selectKind: 'Tipo de edificio',
  tryAddressAgain: 'Intenta con otra dirección',
  dispatchNotePlaceholder: 'Nota de despacho',
  deliveryData: 'Completa los datos del delivery',
  scheduleOrder: 'Programar pedido',
};
const spain = {
  ...spanish,
  dispatchNotePlaceholder: 'Comentarios adicionales',
  deliveryData: 'Completa los datos de entrega',
  scheduleOrder: 'Programa tu pedido',
};
const centralAmerica = {...spanish, dispatchNotePlaceholder: 'Nota de entrega (Obligatorio)'};
const costaRica = {...centralAmerica, deliveryData: 'Agrega los datos de tu domicilio'};
const portuguese = {
  seeMap: 'Ver mapa',
  deliveryDirectionRequired:
    'Escreve a tua morada completa para que possas usufruir do serviço de entrega do domicílio',
  availableStores: 'Lojas disponíveis',
  outOfCoverageArea: 'Fora da área de cobertura',
  directionWrong: 'Não encontramos locais perto da morada introduzida',
  apartmentDetailPlaceholder: 'Andar / Escritório / Casa',
  idToPickUp: '* Para retirar apresente seu documento de identidade',
  requiredValue: 'Campo obrigatório',
  storeIsClosed: 'A loja {{0}} está fechada.',
  openTime: 'Abrimos às {{0}}',
  openTomorrowTime: 'Abrimos amanhã às {{0}}',
  chooseTime: 'Escolha um horário',
  deliveryTime: '35 min aprox.',
  nameStore: 'Da loja {{0}}',
  later: 'Mais tarde',
  now: 'Logo que possível',
  timeIdOptionNow: 'now',
  timeIdOptionLater: 'later',
  warningText: 'Esta opção apenas suporta pagamentos digitais',
  Cancel: 'Cancelar',
  Confirm: 'Confirme',
  pickTime: 'Você deve selecionar um horário para continuar',
  deliveryWarning: 'Preenche a tua morada com o número da rua para ativar a entrega ao domicílio.',
  deliveryDisabledMessage: 'Sin delivery a tu ubicación por el momento, pero puedes pedir con retiro en local.',
  indications: 'Indicações',
  openStore: 'Loja aberta',
  closedStore: 'Loja fechada',
  futureOrderNotEnabled:
    'Neste momento não podemos processar o seu pedido. Monte seu carrinho e volte mais tarde para finalizar sua compra. Você também pode inserir um novo endereço para explorar opções de entrega adicionais',
  selectedDay: '{{0}}, ',
  saveAddressMessage: 'Quero salvar este endereço',
  selectKind: 'Tipo de construção',
  tryAddressAgain: 'Intenta con otra dirección',
  dispatchNotePlaceholder: 'Comentários de entrega',
  deliveryData: 'Preencha as suas informações de morada',
  scheduleOrder: 'Agendar pedido',
};

const texts = {es: spain, cl: spanish, cr: costaRica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'stores');
export const strings = buildConstants(texts, 'stores', BUILD_COUNTRY);
