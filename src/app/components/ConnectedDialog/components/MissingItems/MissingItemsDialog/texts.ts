import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanishWarning = 'Los siguientes productos no se encuentran en el menú actual y serán retirados de tu carrito:';
const spanishQuestion = '¿Seguro que deseas proseguir?';
const spanish = {
  title: 'Advertencia',
  repeatOrderWarningMsg: spanishWarning,
  notSoldNowWarningMsg: 'Los siguientes productos no están disponibles en este momento:',
  itemsUnavailableWarningMsg: spanishWarning,
  repeatOrderConfirmationMsg: spanishQuestion,
  itemsUnavailableConfirmationMsg: spanishQuestion,
  repeatOrderAccept: 'Confirmar',
  itemsUnavailableAccept: 'Confirmar',
  deny: 'Cancelar',
  changeDeliveryAccept: 'Confirmar modificación',
  changeDeliveryConfirmationMsg: '¿Seguro que quieres hacer la modificación?',
  changeDeliveryWarningMsg:
    'Si cambias la opción de delivery / pickup, los siguientes items serán retirados de tu carrito:',
};
const spain = {
  ...spanish,
  changeDeliveryAccept: 'Confirmar',
  changeDeliveryConfirmationMsg: '¿Seguro que quieres hacer el cambio?',
  changeDeliveryWarningMsg: spanishWarning,
};

const portugueseWarning =
  'Os seguintes produtos não se encontram no menú acual e em vigor e vão ser retirados do cesto';
const portugueseQuestion = 'Tens a certeza de que queres continuar?';
const portuguese = {
  title: 'Advertência',
  repeatOrderWarningMsg: portugueseWarning,
  notSoldNowWarningMsg: 'Os seguintes produtos não estão disponíveis neste momento:',
  itemsUnavailableWarningMsg: portugueseWarning,
  repeatOrderConfirmationMsg: portugueseQuestion,
  itemsUnavailableConfirmationMsg: portugueseQuestion,
  repeatOrderAccept: 'Confirmar',
  itemsUnavailableAccept: 'Confirmar',
  deny: 'Cancelar',
  changeDeliveryAccept: 'Confirmar modificação',
  changeDeliveryConfirmationMsg: 'Tens a certeza de que queres fazer a alteração?',
  changeDeliveryWarningMsg: portugueseWarning,
};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'missingItemsDialog');
export const strings = buildConstants(texts, 'missingItemsDialog', BUILD_COUNTRY);
