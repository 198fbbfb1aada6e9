import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  have: 'Tienes',
  fornoPointsNumber: '{{0}} Forno Puntos',
  redeem: 'Canjear',
  pizzaSize: 'Pizza tamaño {{0}}',
  remainingPoints: '{{0}} Forno Puntos más',
  readyToRedeem: 'Disponible para canjear',
  youJoinedProgram: 'Te uniste al programa:',
  yourLastPurchase: 'Tu última compra:',
  youAreLevel: 'Estás en el nivel {{0}}.',
  youHaveExperience: 'Tienes {{0}} de experiencia',
  sumNextLevelPoints: 'Suma {{0}} puntos para alcanzar el nivel {{1}}',
  knowMore: 'Conoce más',
  productsTitle: 'Canjea tus puntos',
  productsSubtitle: 'Pizzas, acompañamientos y más...',
  pointsAbbreviation: 'PTS',
} as const;

const texts = {
  es: spanish,
  cl: spanish,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: {
    have: 'Tens',
    fornoPointsNumber: '{{0}} Pontos Forno',
    redeem: 'Trocar',
    pizzaSize: 'Tamanho de pizza {{0}}',
    remainingPoints: '{{0}} mais Forno Pontos',
    readyToRedeem: 'Disponível para trocar',
    youJoinedProgram: 'Você aderiu ao programa:',
    yourLastPurchase: 'Sua última compra:',
    youAreLevel: 'Você é nível {{0}}.',
    youHaveExperience: 'Você tem {{0}} experiência',
    sumNextLevelPoints: 'Adicione {{0}} pontos para alcançar o nível {{1}}',
    knowMore: 'Saber mais',
    productsTitle: 'Trocar seus pontos',
    productsSubtitle: 'Pizzas, acompanhamentos e muito mais...',
    pointsAbbreviation: 'PTS',
  },
} as const;

export default buildTranslations(texts, 'points');
export const strings = buildConstants(texts, 'points', BUILD_COUNTRY);
