import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  headerTitle: 'Regístrate, compra y acumula',
  headerInfo:
    'Únete y acumula puntos con tus compras para canjearlos por productos, obtener ofertas especiales y participar en eventos exclusivos.',
  howWorksTitle: '¿Cómo funciona Forno Puntos?',
  isVeryEasy: '¡Es muy fácil!',
  howWorksStepOne: 'Compra tus productos favoritos de siempre.',
  howWorksStepTwo: 'Por cada {{0}} en compras que realices ganarás {{1}}',
  oneFornoPoint: ' Punto.',
  multipleFornoPoints: ' Puntos.',
  howWorksStepThree: 'Canjea tus puntos por productos y beneficios exclusivos según tu nivel y progreso.',
  accumulatePoints: 'Acumula Forno Puntos',
  benefitsForLevel: 'Beneficios por cada nivel',
  inviteAndWin: 'Invita y gana',
  shareCode: 'Comparte el código con tus amig@s para darles un {{0}}% de descuento en su primera compra y tu ganas',
  fornoPointsToWin: '{{0}} Forno Puntos.',
  yourFornoCode: 'Tú Forno Código:',
  copyCode: 'Cópialo',
  sendYourCode: 'Puedes enviar tu código por:',
  usedTimes: 'Tu código ha sido utilizado {{0}} veces.',
  singleUsedTimes: 'Tu código ha sido utilizado 1 vez.',
  noUsedTimes: 'Tu código no ha sido utilizado todavía.',
  shareTitle: '¡Descuento en tu primer compra!',
  shareMessage:
    '{{0}} quiere que conozcas Crustline y te regaló un {{1}}% de descuento!\nDescarga la app e ingresa el código \n\n{{2}}\n\n* No aplicable sobre otras promociones\n',
  clipboardToast: 'Código copiado',
  frequentQuestions: 'Preguntas frecuentes',

  questionOne: '¿Qué puntos gano con mis compras?',
  answerOne:
    'Regístrate y cada compra te dará dos tipos de puntos: los regulares, que canjeas por productos, y los de experiencia, que te hacen subir de nivel.\n\nGanas la misma cantidad de los dos. Los de experiencia no se gastan al canjear y te llevan por los niveles Bronce, Plata y Oro.',
  questionTwo: '¿Dónde canjeo mis puntos?',
  answerTwo:
    'En nuestra página web y en la app. Los productos van cambiando, así que siempre hay algo nuevo que probar.',
  questionThree: '¿Cuándo veo los puntos de una compra?',
  answerThree: 'Entre 24 horas y 7 días después de la compra.',
  questionFour: '¿Puedo canjear los puntos de experiencia?',
  answerFour: 'No, esos puntos solo se acumulan. Cuentan para tu nivel durante su período de vigencia.',
  questionFive: '¿Qué niveles hay?',
  answerFive: 'Bronce, Plata y Oro. Cada nivel tiene más y mejores beneficios que el anterior.',
  questionSix: '¿Pierdo puntos de experiencia al canjear?',
  answerSix: 'No. Los conservas todos, aunque canjees tus puntos o uses los beneficios de tu nivel.',
  questionSeven: '¿Gano puntos en las tiendas físicas?',
  answerSeven: 'No, las compras en tiendas físicas no suman puntos.',
  questionEight: '¿Qué pasa si dejo de comprar?',
  answerEight:
    'Después de 6 meses sin compras pierdes tu nivel, y te queda la mitad de los puntos de experiencia que pide el siguiente.\n\nTus puntos regulares también vencen a los 6 meses.',
  questionNine: '¿Puedo regalar mis puntos?',
  answerNine: 'No, tus puntos son solo para ti.',
  questionTen: '¿Dónde leo los términos y condiciones?',
  answerTen: 'Al pie de nuestra página web y en tu perfil de la app.',
  questionEleven: '¿Hay un máximo de puntos?',
  answerEleven: 'No, puedes ganar todos los que quieras.',
} as const;
const portuguese = {
  ...spanish,
  howWorksTitle: '¿Cómo funciona Forno Pontos?',
  oneFornoPoint: ' Punto',
  multipleFornoPoints: ' Puntos',
  accumulatePoints: 'Acumula Forno Pontos',
  fornoPointsToWin: '{{0}} Forno Puntos',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'landingLoyalty');
export const strings = buildConstants(texts, 'landingLoyalty', BUILD_COUNTRY);
