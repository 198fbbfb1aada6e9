import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  paymentInfoNotice: '* Los datos de la tarjeta se solicitarán tras confirmar este pedido',
  addBill: 'Añadir factura',
  billNumber: 'NIF',
  nifMaxNumber: 'NIF debe tener como máximo 9 caracteres',
};

const portuguese = {
  paymentInfoNotice: '* Os dados do cartão serão solicitados após a confirmação desta encomenda',
  addBill: 'Adicionar fatura',
  billNumber: 'NIF',
  nifMaxNumber: 'NIF deve ter no máximo 9 caracteres',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'electronicBillInput');
export const strings = buildConstants(texts, 'electronicBillInput', BUILD_COUNTRY);
