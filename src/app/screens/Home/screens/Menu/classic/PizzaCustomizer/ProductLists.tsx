import {type CheckboxItem, CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {requiresSauce} from '@/utils/products';

import {strings} from '../../components/CustomPizza/texts';

import type {ProductStepProps, StepItem} from './types';

interface ChoiceProps<Item> {
  items: readonly Item[];
  chosen?: Item;
  defaultValue?: Item;
  onChoose?: (item: Item) => void;
  title?: string;
  disabled?: boolean;
  paused: boolean;
}

/** Reports the caller's own item: the list's copy has a side of the pizza where a product has its sauce. */
const SingleChoice = <Item extends CheckboxItem>({chosen, defaultValue, onChoose, ...list}: ChoiceProps<Item>) => (
  <CustomCheckboxList
    {...list}
    defaultValue={chosen || list.disabled ? undefined : defaultValue}
    onChange={(_priceFlag, [entry]) => {
      const item = list.items.find(({id}) => id === entry?.id);
      if (item) onChoose?.(item);
    }}
    selected={chosen && [chosen]}
  />
);

/** The products of an offer's step, and the sauces if any of them comes with one. */
export const ProductLists = <Item extends StepItem, Sauce extends CheckboxItem>({
  offerStepItems = [],
  sauces = [],
  paused,
  ...props
}: ProductStepProps<Item, Sauce> & {paused: boolean}) => (
  <>
    <SingleChoice
      chosen={props.selectedOfferStepItem}
      defaultValue={props.offerDefaultValue}
      items={offerStepItems}
      onChoose={props.onChangeSelectedOfferStepItem}
      paused={paused}
    />
    {offerStepItems.some(requiresSauce) && (
      <SingleChoice
        chosen={props.selectedOfferStepSide}
        defaultValue={props.defaultSide}
        disabled={!requiresSauce(props.selectedOfferStepItem)}
        items={sauces}
        onChoose={props.onChangeSelectedOfferStepSide}
        paused={paused}
        title={strings.SAUCE()}
      />
    )}
  </>
);
