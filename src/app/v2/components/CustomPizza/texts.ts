import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  and: 'y',
  base: 'Selecciona la masa de tu pizza',
  baseCheese: 'Porción de Queso',
  baseSauce: 'Salsa Base',
  crust: 'Tipo de Masa',
  extraIngredientConsideredOneMore: 'Las opciones con * se consideran un ingrediente más',
  half: 'Mitad {{0}}',
  ingredients: 'ingredientes',
  meats: 'Carnes',
  premium: 'Premium',
  sauce: 'Salsa',
  sauceQuantity: 'Cantidad de Salsa',
  selectorHalf: 'Selecciona especialidad',
  size: 'Tamaño',
  specialCheeses: 'Quesos Especiales',
  specialty: 'Especialidad (opcional)',
  vegetables: 'Vegetales',
  youCanChoose: 'Puedes elegir entre',
  choose: 'Elige entre {{0}} y {{1}} ingredientes',
  capitalizeIngredients: 'Ingredientes',
} as const;
const spain = {...spanish, premium: 'Premium: A partir de 1,5€'};
const centralAmerica = {
  ...spanish,
  extraIngredientConsideredOneMore: 'Las opciones con * se consideran un ingrediente extra',
};
const portuguese = {
  and: 'e',
  base: 'Seleciona a massa da tua pizza',
  baseCheese: 'Quantidade de Queijo',
  baseSauce: 'Tipo de molho para a pizza',
  crust: 'Tipo de Massa',
  extraIngredientConsideredOneMore: 'As opções com * consideram-se mais um ingrediente',
  half: 'Metade {{0}}',
  ingredients: 'ingredientes',
  meats: 'Carnes',
  premium: 'Premium',
  sauce: 'Molho',
  sauceQuantity: 'Quantidade de molho',
  selectorHalf: 'Seleciona Especialidade',
  size: 'Tamanho',
  specialCheeses: 'Queijos Especialidades',
  specialty: 'Especialidade (Opcional)',
  vegetables: 'Vegetais',
  youCanChoose: 'Podes escolher entre',
  choose: 'Escolha entre {{0}} e {{1}} ingredientes',
  capitalizeIngredients: 'Ingredientes',
  shot: 'Shots',
} as const;

const texts = {es: spain, cl: spanish, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'customPizzaV2');
export const strings = buildConstants(texts, 'customPizzaV2', BUILD_COUNTRY);
