import {strings as unavailable} from '@/app/components/ConnectedDialog/components/BlockedItemsDialog/texts';
import {strings as appStrings} from '@/config/texts/app';
import {strings as homeStrings} from '@/config/texts/home';
import {isWithinLimits} from '@/store/pizza/counting';
import type {CountedComposition} from '@/store/pizza/types';

import {strings} from '../CustomPizza/texts';

/** What is said above the price button, and the title of the link that solves it. */
interface Problem {
  problem: string;
  solution?: string;
}

export const getPriceProblem = (priceError: unknown): Problem =>
  // The back end refuses what the store no longer sells, and asking again wouldn't help.
  priceError === 'CLIENT_ERROR'
    ? {problem: unavailable.TITLE_SINGULAR(), solution: appStrings.BACK()}
    : {problem: strings.PRICE_FAILED(), solution: homeStrings.TRY_AGAIN()};

/** A pizza that starts empty needs no reproach for it: the limits stay above its lists. */
export const getIngredientProblem = (composition: CountedComposition, startsEmpty: boolean): Problem | undefined => {
  const {ingredients, minIngredients: min, maxIngredients: max, side} = composition;
  if (isWithinLimits(ingredients, {min: startsEmpty ? 0 : min, max, side})) return undefined;
  const range = [strings.CHOOSE(), min, strings.TO(), max, strings.INGREDIENTS()].join(' ');
  return {problem: `${range}. ${strings.EXTRA_INGREDIENT_CONSIDERED_ONE_MORE()}`};
};
