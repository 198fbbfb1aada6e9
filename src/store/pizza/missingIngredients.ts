import type {Ingredient, IngredientChange} from './types';

/** A pizza's changes plus the removal of each recipe ingredient that has run out, and the customer's free replacement. */
export const withMissingIngredients = (
  changes: IngredientChange[] | undefined,
  recipe: readonly Ingredient[] = [],
  replacement: Partial<IngredientChange> = {},
): IngredientChange[] | undefined => {
  const missing = recipe.filter(({disabled}) => disabled === true);
  if (!missing.length) return changes;

  const {id, name = ''} = replacement;
  const added: IngredientChange[] = id === undefined ? [] : [{...replacement, id, name, action: 'add'}];
  const isSuperseded = (change: IngredientChange) =>
    missing.some(ingredient => ingredient.id === change.id) || (added.length > 0 && change.free_ingredient);
  return [
    ...(changes ?? []).filter(change => !isSuperseded(change)),
    ...missing.map((ingredient): IngredientChange => ({id: ingredient.id, name: ingredient.name, action: 'remove'})),
    ...added,
  ];
};
