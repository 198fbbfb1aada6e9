import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import type {Promotion} from '@/store/offer/types';
import {formatMoney} from '@/utils/format';
import {getVariantName, MAX_NUM_OFFER_VARIANTS} from '@/utils/products';

import {RadioButton} from './RadioButton';

interface Props {
  item: Promotion;
  changeSelectedVariant: (id: number, variantId: number, details: {variantName: string}) => void;
}

export const PromotionVariantSelector = ({item, changeSelectedVariant}: Props) => (
  <View accessibilityRole="radiogroup" aria-label={item.name}>
    {item.variants?.slice(0, MAX_NUM_OFFER_VARIANTS).map(variant => {
      const variantName = getVariantName(variant) ?? '';
      const isSelected = variant.id === item.selectedPromotionVariantId;
      const font = isSelected ? {xsBodyBold: true} : {xsBody: true};
      return (
        <Touchable
          key={variant.id}
          accessibilityRole="radio"
          aria-checked={isSelected}
          style={styles.row}
          onPress={() => changeSelectedVariant(item.id, variant.id, {variantName})}
        >
          <RadioButton selected={isSelected} />
          <Text {...font} style={styles.name} textProps={{numberOfLines: 2}}>
            {variantName}
          </Text>
          {!!variant.price && <Text {...font}>{formatMoney(variant.price)}</Text>}
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {minHeight: MIN_TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: 8},
  name: {flex: 1},
});
