import type {DrawingComponent} from '@/utils/models';
import dessertColor from '@drawings/dessert.svg';
import dessertGrayscale from '@drawings/dessertGrayscale.svg';
import drinkColor from '@drawings/drink.svg';
import drinkGrayscale from '@drawings/drinkGrayscale.svg';
import optionalStepColor from '@drawings/optionalStep.svg';
import optionalStepGrayscale from '@drawings/optionalStepGrayscale.svg';
import pizzaColor from '@drawings/pizza.svg';
import pizzaGrayscale from '@drawings/pizzaGrayscale.svg';
import sideColor from '@drawings/side.svg';
import sideGrayscale from '@drawings/sideGrayscale.svg';

const pizza = {color: pizzaColor, grayscale: pizzaGrayscale};
const side = {color: sideColor, grayscale: sideGrayscale};

const icons: Partial<Record<string, typeof pizza>> = {
  dessert: {color: dessertColor, grayscale: dessertGrayscale},
  drink: {color: drinkColor, grayscale: drinkGrayscale},
  side,
  extra: side,
  optionalStep: {color: optionalStepColor, grayscale: optionalStepGrayscale},
};

/** A step's icon, grey while the step can't be opened. Any other category gets the pizza. */
export const getStepCategoryImage = (category: string | undefined, isActive: boolean): DrawingComponent =>
  (icons[category ?? ''] ?? pizza)[isActive ? 'color' : 'grayscale'];
