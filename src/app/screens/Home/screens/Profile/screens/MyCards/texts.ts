import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  myCards: 'Tus tarjetas inscritas',
  retry: 'Reintentar',
  noCards: 'No tienes tarjetas asociadas',
  addCard: 'Agregar tarjeta',
  card: 'Tarjeta',
  goBack: 'Volver',
  available: 'Disponibles',
};

const pt = {
  myCards: 'Os seus cartões registados',
  retry: 'Repetir',
  noCards: 'Não tens cartões associados',
  addCard: 'Adicionar um cartão',
  card: 'Cartão',
  goBack: 'Voltar',
  available: 'Disponíveis',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt};

export default buildTranslations(texts, 'mycards');
export const strings = buildConstants(texts, 'mycards', BUILD_COUNTRY);
