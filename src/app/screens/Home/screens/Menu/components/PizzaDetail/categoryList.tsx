import {type ComponentType, memo} from 'react';
import {shallowEqual} from 'react-redux';

import type {SelectionProps} from '@/app/components/CustomCheckboxList/useSelection';
import type {IngredientEdit} from '@/store/pizza/edits';
import type {Ingredient} from '@/store/pizza/types';

interface ListProps extends SelectionProps<Ingredient> {
  items: readonly Ingredient[];
}

type Content = Pick<ListProps, 'items' | 'defaultValue'>;

interface CategoryProps {
  category: string;
  /** Must be a stable function. */
  onEdit: (edit: IngredientEdit) => void;
}

// Every change rebuilds the items of all sections, though it rarely alters more than one.
const hasSameContent = (
  {items, defaultValue, ...rest}: Content,
  {items: nextItems, defaultValue: nextDefault, ...nextRest}: Content,
) =>
  shallowEqual(rest, nextRest) &&
  shallowEqual(defaultValue, nextDefault) &&
  items.length === nextItems.length &&
  items.every((item, index) => shallowEqual(item, nextItems[index]));

/** Makes a checkbox list report edits of a pizza's category, and re-render only when its own content changes. */
export const asCategoryList = <Props extends ListProps>(List: ComponentType<Props>) =>
  memo(function CategoryList(props: Props & CategoryProps) {
    const {enabledTooltipSide: side, category, onEdit} = props;
    const onChange: ListProps['onChange'] = (_priceFlag, selection, _category, changed) =>
      onEdit({side, category, selection: [...selection], touched: typeof changed === 'object' ? changed : undefined});
    return <List {...props} onChange={onChange} />;
  }, hasSameContent);
