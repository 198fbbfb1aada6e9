import type {CartItem} from '@/store/cart/types';
import type {PizzaSide} from '@/store/pizza/types';

export interface PizzaDetailProps {
  /** The menu's pizza; within an offer, the product's variant. */
  menuableId?: number;
  /** The side that the ingredient lists change. */
  side?: PizzaSide;
  /** The ingredient lists start open. */
  withIngredients?: boolean;
  isMakeYourPizza?: boolean;
  showSizePriceInsteadDelta?: boolean;
  /** Shows the amount beside the price button. */
  showAddRemoveItemCartButton?: boolean;
  /** Confirming adds the pizza to the cart as a new line. */
  addsToCart?: boolean;
  /** Runs on confirmation, after the question about an ingredient that has run out. */
  onPress?: (quantity: number) => void;

  /** The cart line being edited, with its `cartIndex`. Confirming replaces it. */
  pizzaItem?: CartItem;
  /** The page that the edit is reported under. */
  customizationLocation?: 'CheckOut' | 'Cart';
  /** Runs once the line is replaced, instead of returning to the cart. */
  replacePizzaFromCartCallback?: () => void;

  /** Makes the pizza the choice of the offer's step `currentStep`. */
  offerId?: number;
  /** The step's offer group. */
  compositionId?: number;
  currentStep?: number;
  /** The offer allows changing ingredients. */
  customizable?: boolean;
  /** The pizza already is the step's choice. */
  isSelected?: boolean;
  /** The step allows only these; an empty list allows all. */
  availableIngredients?: readonly {id: number}[] | null;

  /** A step of the half-and-half builder, which loads the pizza and hands it to the cart itself. */
  isPizzaByHalves?: boolean;
  buttonLabel?: string;
  hideIngredients?: boolean;
  withSpecialtySelector?: boolean;
}
