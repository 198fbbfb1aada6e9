import {useState} from 'react';

import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import pizzaActions from '@/store/pizza/actions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {getReplacements, toReplacement} from '@/store/pizza/missingIngredients';
import type {Ingredient, MissingAnswer} from '@/store/pizza/types';

import {MissingIngredientChoice} from './MissingIngredientChoice';
import {pizzaNameSelector} from './selectors';

interface Props {
  /** What to ask about. */
  missing: readonly Ingredient[];
  compositionId?: number;
  /** The cart is being priced. */
  loading?: boolean;
  /** Runs once the answers are recorded. */
  onAnswered: () => void;
  onRemoveProduct: () => void;
}

/** Asks about each ingredient that the store has run out of, one after the other. */
export const MissingIngredients = ({missing, compositionId = COMPOSITION_ID, onAnswered, ...question}: Props) => {
  const dispatch = useDispatch();
  const [answers, setAnswers] = useState<MissingAnswer[]>([]);
  const ingredient = missing[answers.length]!;
  const {id, side = 'all'} = ingredient;
  const {catalogue, composition, pizzaName} = useSelectorWhileOpen(state => ({
    catalogue: state.pizza.ingredients,
    composition: state.pizza.compositions[compositionId],
    pizzaName: pizzaNameSelector(state, {compositionId, side}),
  }));

  const answer = (choice?: Ingredient) => {
    const given = [...answers, {id, side, replacement: choice && toReplacement(choice)}];
    if (given.length < missing.length) {
      setAnswers(given);
      return;
    }
    // The last question stays, in case that the pizza can't be added.
    dispatch(pizzaActions.setOptionalIngredients(given, compositionId));
    onAnswered();
  };

  return (
    <MissingIngredientChoice
      {...question}
      key={`${side}${id}`}
      missingName={ingredient.name}
      onAnswer={answer}
      pizzaName={pizzaName}
      replacements={composition && getReplacements(composition, ingredient, catalogue)}
    />
  );
};
