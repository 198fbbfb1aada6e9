const spanish = {
  pizzaCategory: 'Pizzas',
  drinkCategory: 'Bebidas',
  dessertCategory: 'Postres',
  sideCategory: 'Acompañamientos',
  extraCategory: 'Extras',
  offerCategory: 'Promociones',
  sauceCategory: 'Salsas',
  byopCategory: 'Arma tu Pizza',
  byHalvesCategory: 'Pizza por mitades',
  singlePizzaCategory: 'una pizza de especialidad',
  singleDrinkCategory: 'una bebida',
  singleDessertCategory: 'un postre',
  singleSideCategory: 'un acompañamiento',
  singleExtraCategory: 'un extra',
  stepPizzaCategory: 'Elige tu pizza',
  stepDrinkCategory: 'Elige tu bebida',
  stepDessertCategory: 'Elige tu postre',
  stepSideCategory: 'Elige tu acompañante',
  stepOptionalCategory: 'Agrega más',
};
const spain = {
  ...spanish,
  sideCategory: 'Entrantes',
  byopCategory: 'Crea tu Pizza',
  singleSideCategory: 'un entrante',
  stepSideCategory: 'Elige tu entrante',
};
const panama = {...spanish, singleSideCategory: 'un acompañante'};
const guatemala = {
  ...spanish,
  singleSideCategory: 'una entrada',
  stepSideCategory: 'Elige tu entrada',
};
const portuguese = {
  pizzaCategory: 'Pizzas',
  drinkCategory: 'Bebidas',
  dessertCategory: 'Sobremesas',
  sideCategory: 'Entradas',
  extraCategory: 'Extras',
  offerCategory: 'Promoções',
  sauceCategory: 'Molhos',
  byopCategory: 'Cria a tua Pizza',
  byHalvesCategory: 'Pizza por metades',
  singlePizzaCategory: 'Uma pizza especialidade',
  singleDrinkCategory: 'Uma bebida',
  singleDessertCategory: 'Uma sobremesa',
  singleSideCategory: 'Um acompanhamento',
  singleExtraCategory: 'Um extra',
  stepPizzaCategory: 'Escolha sua pizza',
  stepDrinkCategory: 'Escolha sua bebida',
  stepDessertCategory: 'Escolha sua postre',
  stepSideCategory: 'Escolha sua acompañante',
  stepOptionalCategory: 'Adicionar mais',
};

export const categoryStrings = {es: spain, cl: spanish, cr: spanish, gt: guatemala, pa: panama, pt: portuguese};
