import {memo, useRef, useState} from 'react';
import {type GestureResponderEvent, StyleSheet, View} from 'react-native';
import {shallowEqual} from 'react-redux';

import {activeOpacities} from '@/app/components/CustomButton';
import {getIngredientImage, ItemIcon} from '@/app/components/CustomCheckboxList/CustomCheckbox/ItemIcon';
import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {colors, typography} from '@/app/styles';
import type {Topping} from '@/app/v2/components/CustomPizza/types';
import {isAndroid, WINDOW_WIDTH} from '@/config/device';
import type {Ingredient} from '@/store/pizza/types';
import {formatMoney} from '@/utils/format';
import ImagePlaceholder from '@drawings/ic_image.svg';

import {RemoveBadge, SelectionBadge} from './Badges';
import {PortionTooltip} from './PortionTooltip';
import {findOption, INGREDIENT_QUANTITY, type Portion} from './constants';

const DIAMETER = WINDOW_WIDTH / 3.8;

interface Props {
  ingredient: Topping;
  /** Its entry in the selection. */
  selected?: Ingredient;
  onPressIngredientCheckbox: (record: Ingredient, wasSelected: boolean) => void;
}

const Tile = ({ingredient, selected, onPressIngredientCheckbox}: Props) => {
  const {name, isSingleOnly, unavailableForHalves} = ingredient;
  const tile = useRef<View>(null);
  const [tooltip, setTooltip] = useState<{touchX?: number}>();
  const disabled = !selected && ingredient.disabled;
  const price = ingredient.price ? formatMoney(ingredient.price) : undefined;

  const press = (event?: GestureResponderEvent) => {
    if (!selected) onPressIngredientCheckbox({...ingredient, side: 'all', quantity: INGREDIENT_QUANTITY.one}, false);
    else if (!unavailableForHalves) setTooltip({touchX: event?.nativeEvent.pageX});
  };

  const choose = (portion: Portion) => {
    onPressIngredientCheckbox({...ingredient, ...portion}, true);
    setTooltip(undefined);
  };

  return (
    <View collapsable={false} ref={tile} style={styles.box}>
      <Touchable
        accessibilityLabel={[name, price, selected && findOption(selected)?.title].filter(Boolean).join(', ')}
        accessibilityRole="checkbox"
        activeOpacity={isAndroid ? activeOpacities.NONE : activeOpacities.BORDERLESS}
        aria-checked={Boolean(selected)}
        disabled={disabled}
        onLongPress={press}
        onPress={press}
        style={[styles.circle, selected && styles.selected, disabled && styles.disabled]}
      >
        <ItemIcon size={DIAMETER - 54} source={getIngredientImage(ingredient) ?? ImagePlaceholder} />
        <CustomText center style={styles.text}>
          {name}
        </CustomText>
        {!!price && (
          <CustomText center style={styles.text}>
            {price}
          </CustomText>
        )}
      </Touchable>
      {selected && (
        <>
          <RemoveBadge disabled={!!tooltip} name={name} onPress={() => onPressIngredientCheckbox(ingredient, true)} />
          <SelectionBadge selectedOption={selected} />
        </>
      )}
      {selected && tooltip && (
        <PortionTooltip
          isSingleOnly={isSingleOnly}
          name={name}
          onChoose={choose}
          onClose={() => setTooltip(undefined)}
          selectedOption={selected}
          tile={tile}
          touchX={tooltip.touchX}
        />
      )}
    </View>
  );
};

/** A first press adds the ingredient, and a second asks how. Every edit rebuilds the items, so they are compared by value. */
export const IngredientCheckbox = memo(
  Tile,
  (previous, next) =>
    shallowEqual(previous.ingredient, next.ingredient) &&
    shallowEqual(previous.selected, next.selected) &&
    previous.onPressIngredientCheckbox === next.onPressIngredientCheckbox,
);

const styles = StyleSheet.create({
  box: {margin: WINDOW_WIDTH * 0.02},
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DIAMETER,
    height: DIAMETER,
    paddingBottom: 7,
    borderWidth: 1,
    borderRadius: DIAMETER / 2,
    borderColor: colors.snow,
    backgroundColor: colors.snow,
    boxShadow: '2px 1.5px 4px rgba(0, 0, 0, 0.15)',
  },
  selected: {borderColor: colors.oceanGreen},
  disabled: {opacity: 0.4},
  text: {...typography.ingredientCheckboxTitle, width: DIAMETER * 0.8, lineHeight: 12},
});
