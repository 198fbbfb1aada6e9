import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  warningMessage:
    'Lamentamos que quieras irte, pues nos esforzamos día a día en entregarte lo mejor de nuestras pizzas. Antes de continuar con la eliminación te recordamos que:',
  warningMessageFirst: 'Perderás todos tus Forno Puntos acumulados en tu cuenta y no podrás recuperarlos.',
  warningMessageSecond: 'Se desvincularán todos tus datos asociados (nombre, email, número de teléfono).',
  warningMessageThird: 'Se eliminará todo tu historial de compras que hayas realizado.',
  deleteAccountButton: 'Lo entiendo, deseo eliminar mi cuenta',
};
const portuguese = {
  warningMessage:
    'Lamentamos que queira partir, pois esforçamo-nos todos os dias para lhe entregar o melhor das nossas pizzas. Antes de continuarmos com a eliminação, recordamos-lhe que:',
  warningMessageFirst: 'Perderá todos os seus Pontos Forno acumulados na sua conta e não os conseguirá recuperar.',
  warningMessageSecond: 'Todos os seus dados associados (nome, e-mail, número de telefone) serão desvinculados.',
  warningMessageThird: 'Todo o seu histórico de compras será apagado.',
  deleteAccountButton: 'Compreendo, quero apagar a minha conta',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'deleteAccount');
export const strings = buildConstants(texts, 'deleteAccount', BUILD_COUNTRY);
