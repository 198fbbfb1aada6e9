import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  lastStep: 'Último paso',
  transferMade: 'Si ya hiciste el SINPE, no transfieras otra vez: pasá al paso 2.',
  stepOne: '1',
  stepTwo: '2',
  stepThree: '3',
  stepOneText: 'Pagá {{0}} por SINPE Móvil al número {{1}}. El monto debe ser exacto.',
  stepTwoText:
    'Una vez que hayas realizado el pago, ingresá tu número de cédula tal como aparece en el documento, incluyendo los ceros. Recordá que debe tener exactamente 9 dígitos.',
  stepThreeTextPartOne: 'Da click en ',
  stepThreeTextPartTwo: 'Completar Pedido ',
  stepThreeTextPartThree: 'y listo. Automáticamente buscaremos tu pago en el banco y lo asociaremos a tu orden.',
  idTypePlaceholder: 'Tipo de identificación',
  idNumberPlaceholder: 'Número de identificación',
  idNumberInfo: 'Debe ser la cédula del titular de la cuenta.',
  completeOrder: 'Completar Pedido',
  identificationCard: 'Cédula Identidad',
  identificationCardJuridical: 'Cédula Jurídica',
  identificationCardForeign: 'Extranjero no Residente',
  identificationCardUnique: 'DIMEX',
  identificationCardDiplomatic: 'DIDI',
} as const;

const portuguese = {
  ...spanish,
  lastStep: 'Último passo',
  transferMade: 'Se já fez o SINPE, não transfira outra vez: continue no passo 2.',
  stepOneText: 'Pague {{0}} por SINPE Móvil para o número {{1}}. O valor deve ser exato.',
  stepTwoText: 'Depois de fazer o pagamento, insira seu documento de identificação abaixo.',
  stepThreeTextPartOne: 'Clique em',
  stepThreeTextPartTwo: 'Concluir Pedido',
  stepThreeTextPartThree:
    'e pronto. Automaticamente procuraremos seu pagamento no banco e o associaremos ao seu pedido.',
  idTypePlaceholder: 'Tipo de identificação',
  idNumberPlaceholder: 'Número de identificação',
  idNumberInfo: 'Deve ser o documento do titular da conta.',
  completeOrder: 'Concluir Pedido',
  identificationCardForeign: 'Estrangeiro não Residente',
} as const;

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'identificationCardDialog');
export const strings = buildConstants(texts, 'identificationCardDialog', BUILD_COUNTRY);
