import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {Text} from '@/app/components/Text';
import {typography} from '@/app/styles';
import {WINDOW_WIDTH} from '@/config/device';
import {defaultValues} from '@/store/pizza/constants';
import type {IngredientsByCategory} from '@/store/pizza/types';

import {strings} from '../../texts';
import type {ToppingSection} from '../../types';

import {SectionToggle} from './SectionToggle';
import {IngredientCheckboxList, type ToppingHandler} from './components/IngredientCheckboxList';

export type {ToppingHandler};

interface Props {
  ingredients: ToppingSection[];
  minIngredients?: number;
  maxIngredients?: number;
  selectedIngredients?: IngredientsByCategory;
  onChangeMultipleSelectedIngredients: ToppingHandler;
}

/** The toppings, by category. */
export const Ingredients = memo(function Ingredients({
  ingredients,
  minIngredients = defaultValues.MIN_INGREDIENTS,
  maxIngredients = defaultValues.MAX_INGREDIENTS,
  selectedIngredients,
  onChangeMultipleSelectedIngredients,
}: Props) {
  const [isOpen, setOpen] = useState(true);
  const title = strings.CAPITALIZE_INGREDIENTS();

  return (
    <>
      <View style={styles.header}>
        <View style={styles.texts}>
          <Text style={typography.ingredientsTitle} textProps={{role: 'heading'}}>
            {title}
          </Text>
          <Text style={typography.ingredientsInfoTitle}>{strings.CHOOSE(minIngredients, maxIngredients)}</Text>
        </View>
        <SectionToggle isOpen={isOpen} onChange={setOpen} title={title} />
      </View>
      <Collapsible collapsed={!isOpen} shouldAnimate={false}>
        {ingredients.map(section => (
          <IngredientCheckboxList
            ingredient={section}
            key={section.category}
            onChangeMultipleSelectedIngredients={onChangeMultipleSelectedIngredients}
            selected={selectedIngredients?.[section.category]}
            showIngredients={isOpen}
          />
        ))}
      </Collapsible>
    </>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 30,
    marginBottom: 10,
    paddingHorizontal: WINDOW_WIDTH * 0.056,
  },
  // The limits go under the title where both don't fit.
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 2,
  },
});
