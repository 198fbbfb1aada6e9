import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {scale, typography} from '@/app/styles';
import {capitalize} from '@/utils/format';
import {isComplementVariant} from '@/utils/products';

import {type DetailedItem, getIngredientName, getItemName, listCustomIngredients, useItemDetail} from '../details';

interface Props {
  item: DetailedItem;
  /** Shown when the item has no `variantName`. */
  variant?: string | null;
  isCombo?: boolean;
  isCustomPizza?: boolean;
  isActiveOrder?: boolean;
  showCustomIngredients?: boolean;
  withItemTitle?: boolean;
}

/** The texts under a line's name: crust and size, the variant or side, and the changed ingredients. */
export const ItemDetail = ({item, variant, isCombo, isCustomPizza, isActiveOrder, ...switches}: Props) => {
  const {showItemTitle} = useItemDetail(item.description, item, switches);
  const title = showItemTitle && getItemName({...item, isCombo, isActiveOrder});
  const choice = isComplementVariant(item.menuableType)
    ? capitalize(item.variantName || variant || '')
    : item.side?.name;
  const ingredients = item.ingredients ?? [];
  const changes = switches.showCustomIngredients
    ? listCustomIngredients(ingredients)
    : !isCustomPizza && ingredients.map(getIngredientName).join('');

  return (
    <View>
      {!!title && <CustomText style={styles.title}>{title}</CustomText>}
      {!!choice && (
        <CustomText secondary doveGray>
          {choice}
        </CustomText>
      )}
      {!!changes && (
        <CustomText secondary doveGray style={!isCombo && styles.changes}>
          {changes}
        </CustomText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  title: typography.radioVariantTitle,
  changes: {maxWidth: scale(300)},
});
