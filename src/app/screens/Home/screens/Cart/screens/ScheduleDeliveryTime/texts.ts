import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  scheduleTimeTitle: 'Programar hora',
  chooseDaySubtitle: 'Seleccionar un día',
  chooseTimeSubtitle: 'Seleccionar horario',
  chooseTimePlaceholder: 'Seleccionar horario',
  submit: 'Seleccionar',
  Cancel: 'Cancelar',
  Confirm: 'Confirmar',
};
const portuguese = {
  scheduleTimeTitle: 'Horário de programação',
  chooseDaySubtitle: 'Selecione um dia',
  chooseTimeSubtitle: 'Selecionar horário',
  chooseTimePlaceholder: 'Selecionar horário',
  submit: 'Selecione',
  Cancel: 'Cancelar',
  Confirm: 'Confirme',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'scheduleDeliveryTime');
export const strings = buildConstants(texts, 'scheduleDeliveryTime', BUILD_COUNTRY);
