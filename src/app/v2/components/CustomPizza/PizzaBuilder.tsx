import {memo, useMemo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import type {DialogProps} from '@/app/components/ConnectedDialog/types';
import {isSectionDisabled} from '@/store/pizza/formRules';
import type {Ingredient, PizzaOption, PizzaSection} from '@/store/pizza/types';

import {SoldOutNotes} from './SoldOutNotes';
import {Ingredients, type ToppingHandler} from './components/Ingredients';
import {PizzaTitle} from './components/PizzaTitle';
import {VariantSelector} from './components/VariantSelector';
import type {SheetPizza} from './selectors';
import type {SheetPizzaItem} from './types';
import {transformPizzaVariants} from './utils';

export interface BuilderSettings extends Pick<DialogProps<unknown>, 'onScroll' | 'scrollRef'> {
  pizzaItem: SheetPizzaItem;
  withIngredients?: boolean;
  withVariants?: boolean;
  /** False keeps the recipe's sauce and cheese. */
  customizable?: boolean;
}

export interface BuilderHandlers {
  onChangeSelectedSize: (size: PizzaOption) => void;
  onChangeSelectedCrust: (crust: PizzaOption) => void;
  onChangeSingleSelectedIngredients: (category: string, item: Ingredient) => void;
  onChangeMultipleSelectedIngredients: ToppingHandler;
}

interface Props extends BuilderSettings, BuilderHandlers {
  pizza: SheetPizza;
}

/** Everything behind the price button. It knows no price, so an arriving one doesn't re-render it. */
export const PizzaBuilder = memo(function PizzaBuilder({
  pizza: {composition, ingredients, pizzaOptions, pizzaVariants, soldOut},
  pizzaItem,
  withIngredients,
  withVariants,
  customizable = true,
  onScroll,
  scrollRef,
  onChangeSelectedSize,
  onChangeSelectedCrust,
  onChangeSingleSelectedIngredients,
  onChangeMultipleSelectedIngredients,
}: Props) {
  const {size, crust, enabledVariants = {}} = composition;
  const sizeKey = size?.[0]?.option ?? '';
  const variants = useMemo(() => transformPizzaVariants(pizzaItem.variants), [pizzaItem.variants]);
  const currentPizzaVariant = variants[sizeKey]?.[crust?.[0]?.option ?? ''];

  const renderOption = (section: PizzaSection) => {
    const {category, items, title} = section;
    const isLocked = !customizable || isSectionDisabled(section, {composition, isOffer: false});
    return (
      <VariantSelector
        enabledVariants={isLocked ? composition.defaultIngredients?.all : undefined}
        key={category}
        onSelectVariant={item => onChangeSingleSelectedIngredients(category, item)}
        selectedVariant={composition.ingredients?.[category]}
        title={title}
        variants={items}
      />
    );
  };

  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={styles.body}
      onScroll={onScroll}
      overScrollMode="never"
      ref={scrollRef}
      scrollEventThrottle={14}
      showsVerticalScrollIndicator={false}
    >
      <PizzaTitle menuable={pizzaItem.menuable} nutritionalInfo={currentPizzaVariant?.menuable?.nutritionalInfo} />
      <View style={styles.notes}>
        <SoldOutNotes ingredients={soldOut} />
      </View>
      {withVariants && (
        <>
          <VariantSelector
            enabledVariants={Object.keys(enabledVariants)}
            onSelectVariant={onChangeSelectedSize}
            selectedVariant={size}
            title={pizzaVariants.sizes.title}
            variants={pizzaVariants.sizes.items}
          />
          <VariantSelector
            enabledVariants={enabledVariants[sizeKey]}
            onSelectVariant={onChangeSelectedCrust}
            selectedVariant={crust}
            title={pizzaVariants.crusts.title}
            variants={pizzaVariants.crusts.items}
          />
        </>
      )}
      {withIngredients && (
        <>
          {pizzaOptions.map(renderOption)}
          <Ingredients
            ingredients={ingredients}
            maxIngredients={composition.maxIngredients}
            minIngredients={composition.minIngredients}
            onChangeMultipleSelectedIngredients={onChangeMultipleSelectedIngredients}
            selectedIngredients={composition.ingredients}
          />
        </>
      )}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  // The last row scrolls clear of the floating button.
  body: {paddingTop: 15, paddingBottom: 100},
  notes: {paddingHorizontal: 30},
});
