import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {ProductTags} from '@/app/v2/components/NutritionalInfo';
import {IS_SMALL_DEVICE} from '@/config/device';
import {alcoholSelector} from '@/store/cart/selectors';
import type {Product} from '@/store/menu/types';
import {formatMoney} from '@/utils/format';
import Star from '@drawings/ic_selection-star.svg';

interface Props {
  menuable: Product;
  description?: string | null;
  showPrice?: boolean;
  price?: number;
  minPrice?: number;
  pointsSpent?: number;
  isSuggested?: boolean;
  isSuggestedEnabled?: boolean;
  itemQuantityInCart?: number;
  isLoggedUser?: boolean;
  /** The hours in which an alcoholic product is sold, while it can't be. */
  saleHours?: string;
}

const AlcoholWarnings = ({saleHours}: Pick<Props, 'saleHours'>) => {
  const {limitExceeded, maxAlcoholItems} = useSelector(alcoholSelector);
  return (
    <>
      {!!saleHours && <Text style={typography.textFieldErrorFont}>{saleHours}</Text>}
      {limitExceeded && (
        <Text style={typography.textFieldErrorFont}>{strings.ALCOHOL_LIMIT_EXCEEDED(maxAlcoholItems)}</Text>
      )}
    </>
  );
};

export const UpsellingItemDescription = (props: Props) => {
  const {menuable, description, showPrice, price, minPrice, pointsSpent, itemQuantityInCart} = props;
  const hasPrice = showPrice && !!price;
  const color = props.isSuggested && !props.isSuggestedEnabled ? colors.silver : colors.basil500;

  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <Text style={[styles.name, showPrice && styles.smallName]}>{menuable.name}</Text>
        {!!menuable.foodType?.length && <ProductTags tags={menuable.foodType} />}
      </View>
      <Text style={styles.description} textProps={{numberOfLines: hasPrice || minPrice ? 3 : 4}}>
        {menuable.description || description}
      </Text>
      {menuable.isAlcohol && <AlcoholWarnings saleHours={props.saleHours} />}
      {hasPrice && <Text style={typography.priceFont}>{formatMoney(price)}</Text>}
      {!!minPrice && <Text style={typography.priceFont}>{`${strings.FROM()} ${formatMoney(minPrice).trim()}`}</Text>}
      <View style={styles.row}>
        <Text xxsBodyBold style={[styles.pill, {color, borderColor: color}]}>
          {strings.ADD()}
        </Text>
        {props.isLoggedUser && (
          <>
            <Star size={16} />
            <Text style={typography.priceFont}>{pointsSpent}</Text>
          </>
        )}
        {!!itemQuantityInCart && (
          <View style={styles.quantity}>
            <Text style={typography.quantityBadge}>{itemQuantityInCart}</Text>
          </View>
        )}
      </View>
    </View>
  );
};

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  container: {flex: 1, gap: 2, padding: SPACING_XS},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {...typography.subtitleFont, flexShrink: 1},
  smallName: {fontSize: IS_SMALL_DEVICE ? 12 : 15},
  description: {...typography.disclaimer, flex: 1},
  pill: {paddingVertical: 2, paddingHorizontal: SPACING_SM, borderWidth: 1, borderRadius: 14},
  quantity: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.basil500,
  },
});
