import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

import type {CheckboxItem} from '@/app/components/CustomCheckboxList';
import type {Picture} from '@/store/menu/types';
import type {OfferProduct} from '@/store/offer/types';
import type {PizzaSide} from '@/store/pizza/types';
import type {SourceModel} from '@/utils/models';

/** A product of an offer's step that isn't a pizza. */
export interface StepItem extends CheckboxItem {
  sideCategory?: string | null;
}

/** An offer's step of other products. The caller keeps the choices; a list without one reports its default. */
export interface ProductStepProps<Item extends StepItem = StepItem, Sauce extends CheckboxItem = CheckboxItem> {
  offerStepItems?: readonly Item[];
  offerDefaultValue?: Item;
  selectedOfferStepItem?: Item;
  onChangeSelectedOfferStepItem?: (item: Item) => void;
  sauces?: readonly Sauce[];
  defaultSide?: Sauce;
  selectedOfferStepSide?: Sauce;
  onChangeSelectedOfferStepSide?: (sauce: Sauce) => void;
}

export interface PizzaProps {
  /** An offer group's id, or none for the pizza being built outside an offer. */
  compositionId?: number;
  /** Without one, each ingredient can be moved to a half. */
  side?: PizzaSide;
  offerId?: number;
  currentStep?: number;
  withVariants?: boolean;
  withIngredients?: boolean;
  withSpecialtySelector?: boolean;
  /** The pizzas of an offer's step. */
  stepItems?: readonly OfferProduct[];
  /** False locks the options and ingredients, except those of a make-your-own pizza. */
  customizable?: boolean;
}

export interface FrameProps {
  currentStep?: number;
  withStepIndicator?: boolean;
  /** By default the three steps of a half-and-half. */
  stepIndicatorLabels?: string[];
  /** Shown when there are no `pictures`. */
  backgroundImage?: SourceModel;
  pictures?: readonly Picture[];
  /** Takes the "pizza_edit" picture instead of the photo. */
  editable?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  buttonLabel: string;
  onPress: () => void;
}

export interface PizzaCustomizerProps<Item extends StepItem = StepItem, Sauce extends CheckboxItem = CheckboxItem>
  extends ProductStepProps<Item, Sauce>, PizzaProps, FrameProps {
  /** Shows the loader until the first loading has ended. Read once. */
  initial?: boolean;
  /** The caller is loading. */
  inheritedLoading?: boolean;
  /** Shown above the lists. */
  children?: ReactNode;
}
