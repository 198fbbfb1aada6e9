import {memo} from 'react';

import {CustomCheckboxList} from '@/app/v3/components/CustomCheckboxList';
import {strings as appStrings} from '@/config/texts/app';
import type {Composition, PizzaOption, PizzaOptionGroups} from '@/store/pizza/types';

import {strings} from '../CustomPizza/texts';

export interface BaseListsProps extends Partial<Pick<Composition, 'size' | 'crust' | 'enabledVariants'>> {
  pizzaVariants: PizzaOptionGroups;
  showSizePriceInsteadDelta?: boolean;
  onChangeSize: (size: PizzaOption[]) => void;
  onChangeCrust: (crust: PizzaOption[]) => void;
}

/** The sizes and the crusts. */
export const BaseLists = memo(function BaseLists({
  size,
  crust,
  enabledVariants = {},
  pizzaVariants,
  showSizePriceInsteadDelta,
  onChangeSize,
  onChangeCrust,
}: BaseListsProps) {
  const sizeKey = size?.[0]?.option;
  return (
    <>
      <CustomCheckboxList
        enabledItems={Object.keys(enabledVariants)}
        items={pizzaVariants.sizes.items}
        onChange={(_priceFlag, selection) => onChangeSize([...selection])}
        selected={size}
        showPriceInsteadDelta={showSizePriceInsteadDelta}
        tag={strings.REQUIRED()}
        title={strings.SIZE()}
        useRadioButton
        useSeparator={false}
      />
      <CustomCheckboxList
        disableByBaseSelection={!sizeKey}
        enabledItems={sizeKey ? enabledVariants[sizeKey] : undefined}
        error={appStrings.CHOOSE_AN_OPTION()}
        invalid={!crust?.length}
        items={pizzaVariants.crusts.items}
        onChange={(_priceFlag, selection) => onChangeCrust([...selection])}
        selected={crust}
        tag={strings.REQUIRED()}
        title={strings.CRUST()}
        useRadioButton
        useSeparator={false}
      />
    </>
  );
});
