import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {getIngredientName} from '@/app/screens/Home/components/CartItem/details';
import {colors, spacingTokens, typography} from '@/app/styles';
import type {MonitorRow} from '@/store/offer/selectors';
import {getSauceText} from '@/store/offer/stepProducts';
import {formatMoney} from '@/utils/format';
import {isMakeYourPizzaCategory} from '@/utils/products';
import Remove from '@drawings/ic_delete.svg';

import {FoodTags} from '../FoodTags';

import {strings} from './texts';

const ICON_ROOM = 32;

interface Props {
  item: Partial<MonitorRow>;
  disabled?: boolean;
  onRemove?: (row: {index: number; name?: string}) => void;
}

export const OfferMonitorItem = ({item, disabled, onRemove}: Props) => {
  const {name, price, step = -1, foodType, side, category, ingredients} = item;
  // The only sides are sauces, and a stored side carries no category to check.
  const description = side?.name ? getSauceText(strings.SAUCE(), side.name) : item.description;

  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.name}>{name}</Text>
        <Text style={typography.orderBuilderCategory}>{formatMoney(price ?? 0)}</Text>
        <View style={styles.iconRoom}>
          {step >= 0 && (
            <Touchable
              accessibilityLabel={`${accessibleNames.delete} ${name}`}
              disabled={disabled}
              onPress={() => onRemove?.({index: step, name})}
            >
              <Remove color={colors.basil500} size={22} />
            </Touchable>
          )}
        </View>
      </View>
      {!!foodType?.length && <FoodTags tags={foodType} />}
      {!!description && <Text style={styles.detail}>{description}</Text>}
      {isMakeYourPizzaCategory(category) && !!ingredients?.length && (
        <Text style={styles.detail}>{ingredients.map(getIngredientName).join('')}</Text>
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  row: {gap: 4, paddingVertical: SPACING_SM},
  line: {flexDirection: 'row', alignItems: 'center'},
  name: {...typography.orderBuilderCategory, flex: 1, marginRight: SPACING_XS},
  iconRoom: {width: ICON_ROOM, alignItems: 'flex-end'},
  detail: {...typography.orderBuilderOfferItemDescription, marginRight: ICON_ROOM},
});
