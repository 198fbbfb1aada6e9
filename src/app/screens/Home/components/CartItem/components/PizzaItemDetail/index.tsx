import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {CustomText} from '@/app/components/CustomText';
import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, typography} from '@/app/styles';
import {strings} from '@/config/texts/home';

import {type DetailedItem, getPizzaByHalves} from '../../details';
import {ItemDetail} from '../ItemDetail';

import {SideIngredients} from './SideIngredients';

interface Props {
  cartItem: DetailedItem;
  /** Shown in place of the line's `groupProducts`. */
  offerProducts?: readonly DetailedItem[];
}

const Contents = ({cartItem, offerProducts}: Props) => {
  const {groupProducts, ingredients, halves} = cartItem;
  return (
    <View style={styles.list}>
      {groupProducts &&
        (offerProducts ?? groupProducts).map((product, index) => (
          <ItemDetail key={index} isCombo withItemTitle item={product} />
        ))}
      {!!ingredients?.length && <ItemDetail showCustomIngredients item={cartItem} />}
      {halves &&
        Object.values(getPizzaByHalves(halves))
          .filter(({name, sideIngredients}) => name || sideIngredients.length > 0)
          .map(({key, name, sideIngredients}) => (
            <SideIngredients key={key} ingredients={sideIngredients} name={name} side={key} />
          ))}
    </View>
  );
};

/** A box that opens to show the products of a combo or the ingredients of a custom pizza. */
export const PizzaItemDetail = (props: Props) => {
  // Undefined until the first press: a long cart doesn't render details that nobody opens.
  const [isOpen, setOpen] = useState<boolean>();

  return (
    <View style={styles.frame}>
      <Touchable aria-expanded={!!isOpen} style={styles.header} onPress={() => setOpen(!isOpen)}>
        <Icon color={colors.oceanGreen} name="chevron-forward" size={16} style={isOpen && styles.turned} />
        <CustomText style={typography.linkFont}>{strings.DETAIL()}</CustomText>
      </Touchable>
      {isOpen !== undefined && (
        <Collapsible collapsed={!isOpen}>
          <Contents {...props} />
        </Collapsible>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {borderWidth: 1, borderColor: colors.oceanGreen, borderRadius: 4},
  header: {flexDirection: 'row', alignItems: 'center', gap: 4, height: MIN_TOUCH_SIZE, paddingHorizontal: 8},
  turned: {transform: [{rotate: '90deg'}]},
  list: {gap: 8, padding: 8, paddingTop: 0},
});
