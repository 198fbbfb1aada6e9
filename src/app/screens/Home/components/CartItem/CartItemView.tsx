import type {ReactNode} from 'react';
import {type DimensionValue, StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {spacingTokens} from '@/app/styles';
import {strings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import {capitalize, formatMoneyNoSpace} from '@/utils/format';

import {GiftCardDescription} from './components/GiftCardDescription';
import {ItemDetail} from './components/ItemDetail';
import {PizzaItemDetail} from './components/PizzaItemDetail';
import {useItemDetail} from './details';

interface Props {
  cartItem: CartItem;
  width?: DimensionValue;
  /** Without them the quantity is shown as text. */
  amountButtons?: ReactNode;
  upselling?: ReactNode;
  note?: ReactNode;
  modifyLink?: ReactNode;
  price: ReactNode;
}

const HEADING = {role: 'heading', 'aria-level': 3} as const;

export const CartItemView = ({cartItem, width, amountButtons, upselling, note, modifyLink, price}: Props) => {
  const {name, amount, quantity, receiver, isGiftCard} = cartItem;
  const title = isGiftCard ? strings.GIFT_CARD_ITEM_TITLE(formatMoneyNoSpace(amount)) : name;
  const description = cartItem.side?.name || cartItem.variantName || cartItem.description || '';
  const {isCustomPizza, showDetail, showItemDescription, showItemDetail} = useItemDetail(description, cartItem);

  return (
    <View aria-label={title} role="group" style={[styles.line, {width}]}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <CustomText bold tundora textProps={HEADING}>
            {title}
          </CustomText>
          {showItemDetail && <ItemDetail isCustomPizza={isCustomPizza} item={cartItem} />}
          {!showItemDetail && showItemDescription && (
            <CustomText secondary doveGray>
              {capitalize(description)}
            </CustomText>
          )}
        </View>
        {amountButtons || (!!quantity && <CustomText bold>{`x${quantity}`}</CustomText>)}
      </View>
      {receiver && <GiftCardDescription receiver={receiver} />}
      {upselling}
      {showDetail && <PizzaItemDetail cartItem={cartItem} />}
      {note}
      <View style={styles.bottom}>
        {modifyLink}
        {price}
      </View>
    </View>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  line: {gap: SPACING_XS, paddingHorizontal: SPACING_MD, paddingVertical: 12},
  top: {flexDirection: 'row', alignItems: 'flex-start', gap: SPACING_XS},
  texts: {flex: 1, gap: 2},
  bottom: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: SPACING_XS},
});
