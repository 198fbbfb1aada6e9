import {stepToIndex} from '@/store/offer/helpers';
import {shouldReloadPizzaComposition} from '@/store/pizza/lookups';
import {findUnanswered} from '@/store/pizza/missingIngredients';
import type {Ingredient} from '@/store/pizza/types';
import type {Thunk} from '@/store/types';

/** A chosen pizza, and what the store has run out of since it was put into the cart. */
export interface MissingInOffer {
  step: number;
  name?: string;
  offerGroupId: number;
  missing: Ingredient[];
}

/** Finds the first pizza with something to ask about. One that was chosen from its card has been asked about there. */
export const findMissingInOffer = (): Thunk<MissingInOffer | undefined> => (_dispatch, getState) => {
  const {offer, pizza} = getState();
  for (const [key, selection] of Object.entries(offer.selectedOfferItems)) {
    const {offerGroupId} = selection;
    const composition = pizza.compositions[offerGroupId];
    // The step's composition may still be a pizza that was only looked at.
    const missing = composition && !shouldReloadPizzaComposition(composition, selection) && findUnanswered(composition);
    if (missing && missing.length) return {step: stepToIndex(key), name: composition?.name, offerGroupId, missing};
  }
  return undefined;
};
