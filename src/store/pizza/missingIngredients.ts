import {findById, isRemoval, isReplacement} from './ingredients';
import type {
  CartPizza,
  Composition,
  Ingredient,
  IngredientChange,
  IngredientsByCategory,
  MissingAnswer,
  PizzaSide,
  Recipe,
} from './types';

type Changed = Pick<CartPizza, 'ingredients' | 'halves'>;
type Place = Pick<Ingredient, 'id' | 'side'>;

const isSame = (one: Place, other: Place) => one.id === other.id && (one.side ?? 'all') === (other.side ?? 'all');

/** What any of the recipes says that the store has run out of. Nothing else on the pizza can be made with it either. */
export const findSoldOut = (recipes: Recipe = {}): Ingredient[] =>
  Object.values(recipes)
    .flat()
    .filter(({disabled}) => disabled === true);

const findInRecipe = (recipes: Recipe, {id, side = 'all'}: Place) => findById(recipes[side] ?? recipes.all, id);

const bySide = (one: Ingredient, other: Ingredient) => (one.side ?? '').localeCompare(other.side ?? '');

/**
 * What is on the pizza although the store has run out of it, the left half first. A cheese or sauce that the customer has
 * replaced isn't.
 */
export const findMissing = ({ingredients, defaultIngredients}: Partial<Composition>): Ingredient[] => {
  const soldOut = findSoldOut(defaultIngredients);
  return Object.values(ingredients ?? {})
    .flat()
    .filter(({id}) => findById(soldOut, id))
    .sort(bySide);
};

/** What the customer has yet to be asked about. */
export const findUnanswered = (composition: Partial<Composition>): Ingredient[] =>
  findMissing(composition).filter(entry => !composition.optionalIngredients?.some(answer => isSame(answer, entry)));

/** What can be had for free in its place. An extra has no replacement: the customer no longer pays for it. */
export const getReplacements = (
  {defaultIngredients: recipes}: Composition,
  missing: Ingredient,
  catalogue: readonly Ingredient[],
): Ingredient[] | undefined => {
  if (!findInRecipe(recipes, missing)) return undefined;
  const soldOut = findSoldOut(recipes);
  return catalogue.filter(({id, category}) => category === missing.category && !findById(soldOut, id));
};

export const addAnswers = (former: readonly MissingAnswer[] = [], given: readonly MissingAnswer[]): MissingAnswer[] => [
  ...former.filter(answer => !given.some(other => isSame(answer, other))),
  ...given,
];

/** The answers of a customer who goes without whatever they have yet to be asked about. */
export const getOmissions = (composition: Partial<Composition>): MissingAnswer[] =>
  findUnanswered(composition).map(({id, side = 'all'}) => ({id, side}));

export const toReplacement = ({id, name, quantity = 1}: Pick<Ingredient, 'id' | 'name' | 'quantity'>) =>
  ({id, name, quantity, action: 'add', free_ingredient: true}) satisfies IngredientChange;

/** The selection with the answers applied. */
export const getAnsweredIngredients = ({
  ingredients,
  optionalIngredients: answers = [],
}: Partial<Composition>): IngredientsByCategory => {
  const answer = (entry: Ingredient): Ingredient[] => {
    const given = answers.find(other => isSame(other, entry));
    if (!given) return [entry];
    return given.replacement ? [{...given.replacement, side: entry.side}] : [];
  };
  return Object.fromEntries(
    Object.entries(ingredients ?? {}).map(([category, entries]) => [category, entries.flatMap(answer)]),
  );
};

/** Rewrites a pizza's changes. With halves, those of the whole pizza count for both. */
const mapChanges = <Pizza extends Changed>(
  pizza: Pizza,
  rewrite: (changes: IngredientChange[], side: PizzaSide) => IngredientChange[],
): Pizza => {
  const {ingredients, halves, ...rest} = pizza;
  // The back end sends null for a pizza without changes.
  const shared = ingredients ?? [];
  if (!halves) return {...pizza, ingredients: rewrite(shared, 'all')};

  const rewriteHalf = (side: 'left' | 'right') => {
    const {ingredients: own, ...half} = halves[side];
    const changes = rewrite([...(own ?? []), ...shared], side);
    return changes.length ? {...half, ingredients: changes} : half;
  };
  return {...rest, halves: {left: rewriteHalf('left'), right: rewriteHalf('right')}} as Pizza;
};

/** The answers that count on that side. What the customer has replaced themselves is no longer missing. */
const getAnswers = (composition: Partial<Composition>, side: PizzaSide) => {
  const missing = findMissing(composition);
  return (composition.optionalIngredients ?? []).filter(
    answer => (answer.side === side || answer.side === 'all') && missing.some(entry => isSame(entry, answer)),
  );
};

/** What the answers change on that side: each removal of a missing ingredient is followed by its replacement. */
export const getAnswerChanges = (composition: Partial<Composition>, side: PizzaSide): IngredientChange[] =>
  getAnswers(composition, side).flatMap(({replacement, ...answer}) => {
    const ingredient = findInRecipe(composition.defaultIngredients ?? {}, answer);
    if (!ingredient) return [];
    const removal = {id: ingredient.id, name: ingredient.name, action: 'remove'} as const;
    return replacement ? [removal, replacement] : [removal];
  });

/** The pizza as the customer wants it made. */
export const withAnswers = <Pizza extends Changed>(pizza: Pizza, composition: Composition): Pizza => {
  const sides = ['all', 'left', 'right'] as const;
  if (!sides.some(side => getAnswers(composition, side).length)) return pizza;
  return mapChanges(pizza, (changes, side) => {
    const answers = getAnswers(composition, side);
    return [...changes.filter(({id}) => !findById(answers, id)), ...getAnswerChanges(composition, side)];
  });
};

/** Each free replacement by the id of what it replaces: the removal before it. */
const findReplacements = (changes: readonly IngredientChange[]) => {
  const replacements: Partial<Record<number, IngredientChange>> = {};
  let removal = changes.find(isRemoval);
  for (const change of changes) {
    if (isRemoval(change)) removal = change;
    else if (removal && isReplacement(change)) replacements[removal.id] = change;
  }
  return replacements;
};

/**
 * Undoes `withAnswers`: the customer's own changes, and the answers to what is still missing. An ingredient that is back
 * takes its place again, and one whose replacement has run out too is asked about once more.
 */
export const readAnswers = <Pizza extends Changed>(pizza: Pizza, recipes: Recipe) => {
  const soldOut = findSoldOut(recipes);
  let answers: MissingAnswer[] = [];

  const own = mapChanges(pizza, (changes, half) => {
    const side = recipes[half] ? half : 'all';
    const replacements = findReplacements(changes);
    return changes.filter(change => {
      if (!isRemoval(change)) return !isReplacement(change);
      const {id} = change;
      const replacement = replacements[id];
      if (!findById(soldOut, id)) return !replacement;
      if (!replacement) answers = addAnswers(answers, [{id, side}]);
      else if (!findById(soldOut, replacement.id)) {
        answers = addAnswers(answers, [{id, side, replacement: toReplacement(replacement)}]);
      }
      return false;
    });
  });
  return {own, answers};
};
