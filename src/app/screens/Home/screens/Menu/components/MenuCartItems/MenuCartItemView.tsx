import {StyleSheet, View} from 'react-native';

import {QuantityStepper} from '@/app/components/QuantityStepper';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {strings} from '@/app/screens/Home/screens/Menu/v3/screens/OrderBuilder/components/OfferMonitor/texts';
import {colors} from '@/app/styles';
import {strings as homeStrings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import type {StepSelection} from '@/store/offer/types';
import {formatMoney} from '@/utils/format';
import {getPizzaVariantText, isPizza} from '@/utils/products';
import Modify from '@drawings/ic_modify.svg';

interface Props {
  item: CartItem;
  isLoading: boolean;
  modifyButtonHidden: boolean;
  onAddCartItem: () => void;
  onRemoveCartItem: () => void;
  onModifyCartItem: () => void;
}

export const getPizzaSubtitle = ({size, crust}: Pick<StepSelection, 'size' | 'crust'>): string =>
  [getPizzaVariantText(size), getPizzaVariantText(crust).toLowerCase()].filter(Boolean).join(', ');

const PriceRow = ({name, amount}: {name?: string; amount?: number}) => (
  <View style={styles.row}>
    <Text xxsBodyBold grey500 style={styles.name}>
      {name}
    </Text>
    <Text xxsBodyBold grey500>
      {formatMoney(amount)}
    </Text>
  </View>
);

const Detail = ({text}: {text?: string}) =>
  text ? (
    <Text xxsBody grey300 style={styles.detail}>
      {text}
    </Text>
  ) : null;

const ChosenProduct = ({product}: {product: StepSelection}) => {
  const {name, menuableType, total = 0, subtotal = 0, description, variantName} = product;
  return (
    <View style={styles.block}>
      <PriceRow amount={total - subtotal} name={name} />
      {isPizza(menuableType) && <Detail text={getPizzaSubtitle(product)} />}
      <Detail text={isPizza(menuableType) ? description : variantName} />
    </View>
  );
};

export const MenuCartItemView = ({
  item,
  isLoading,
  modifyButtonHidden,
  onAddCartItem,
  onRemoveCartItem,
  onModifyCartItem,
}: Props) => (
  <View style={styles.line}>
    <PriceRow amount={item.minPrice ?? item.price} name={strings.BASE_COMBO_PRICE()} />
    {item.groupProducts?.map((product, index) => (
      <ChosenProduct key={index} product={product} />
    ))}
    <View style={[styles.block, styles.row]}>
      {!modifyButtonHidden && (
        <Touchable
          accessibilityLabel={homeStrings.MODIFY()}
          disabled={isLoading}
          style={styles.modify}
          onPress={onModifyCartItem}
        >
          <Modify color={isLoading ? colors.dustyGray : colors.oceanGreen} />
        </Touchable>
      )}
      <QuantityStepper
        disabled={isLoading}
        quantity={item.quantity ?? 0}
        onAdd={onAddCartItem}
        onRemove={onRemoveCartItem}
      />
      <View style={styles.total}>
        <Text xxsBodyBold style={styles.totalText}>
          {formatMoney(item.total)}
        </Text>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: {padding: 8},
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  name: {flex: 1},
  detail: {marginTop: 4},
  block: {marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.lightGray},
  modify: {alignItems: 'center', justifyContent: 'center', width: 32, height: 32, backgroundColor: colors.white},
  total: {
    justifyContent: 'center',
    height: 36,
    marginLeft: 'auto',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 18,
  },
  totalText: {color: colors.oceanGreen},
});
