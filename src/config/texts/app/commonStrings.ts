const spanish = {
  acceptNewsletterSubscription: 'Acepto recibir comunicaciones comerciales y ofertas personalizadas.',
  acceptPoll: 'No deseo recibir correos para evaluar mi experiencia.',
  save: 'Guardar',
  chooseYourOption: 'Elige tu opción',
  delivery: 'Delivery',
  useCurrentLocation: 'Usar mi ubicación actual',
  addressLabel: 'Nombre de calle y número',
  waitTime: '{{0}} min aprox',
  deliveryPlaceholder: 'Nombre de calle y número',
  pickupPlaceholder: 'Ingresa una dirección o localidad',
  mapError: 'Hubo un problema abriendo el mapa',
  inStore: 'Retiro en punto',
  confirmNavigation: 'Confirmar',
  cancelNavigation: 'Cancelar',
  back: 'Volver',
  fornoPoints: 'Forno Puntos',
  fornoPointsNumber: '{{0}} Forno Puntos',
  next: 'Siguiente',
  finish: 'Finalizar',
  edit: 'Personalizar',
  hotspot: 'Retiro en espacio público',
  fornocar: 'Delivery a tu auto',
  chooseAnOption: 'Debes elegir una opción',
} as const;
const spain = {
  ...spanish,
  addressPlaceholder: 'Calle Mayor 12, Madrid',
  delivery: 'Domicilio',
  inStore: 'A recoger',
  chooseAnOption: 'Elige una opción',
};
const panama = {...spanish, addressPlaceholder: 'Vía España 120, Ciudad de Panamá'};
const guatemala = {...spanish, addressPlaceholder: '6a Avenida 12-34, Zona 1, Guatemala'};
const costaRica = {...spanish, addressPlaceholder: 'Avenida Central 25, San José'};
const chile = {...spanish, addressPlaceholder: 'Av. Los Leones 1250, Santiago'};
const portuguese = {
  acceptNewsletterSubscription: 'Concordo em receber comunicações comerciais e ofertas personalizadas.',
  acceptPoll: 'Não deseo recibir correos para avaliar minha experiência.',
  save: 'Guardar',
  chooseYourOption: 'Escolha sua opção',
  delivery: 'Domicílio',
  useCurrentLocation: 'Usar a minha localização actual',
  addressLabel: 'Nome de rua e número',
  waitTime: '{{0}} min aprox',
  deliveryPlaceholder: 'Nome e número da rua',
  pickupPlaceholder: 'Nome e número da rua',
  mapError: 'Houve um problema ao abrir o mapa',
  inStore: 'Take Away',
  confirmNavigation: 'Confirmar',
  cancelNavigation: 'Cancelar',
  back: 'Voltar',
  fornoPoints: 'Pontos Forno',
  fornoPointsNumber: '{{0}} Pontos Forno',
  next: 'Seguinte',
  finish: 'Finalizar',
  edit: 'Personalizar',
  addressPlaceholder: 'Rua do Ouro 25, Lisboa',
  hotspot: 'Retirada em espaço público',
  fornocar: 'Entrega não seu carro',
  chooseAnOption: 'Deve escolher uma opção',
} as const;

export const commonStrings = {es: spain, cl: chile, cr: costaRica, gt: guatemala, pa: panama, pt: portuguese};
