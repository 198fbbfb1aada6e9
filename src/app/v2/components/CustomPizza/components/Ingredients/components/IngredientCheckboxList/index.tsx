import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {Separator} from '@/app/components/Separator';
import {typography} from '@/app/styles';
import {WINDOW_WIDTH} from '@/config/device';
import type {Ingredient} from '@/store/pizza/types';

import {hashSelectedIngredients} from '../../../../edits';
import type {ToppingSection} from '../../../../types';
import {SectionToggle} from '../../SectionToggle';

import {IngredientCheckbox} from './components/IngredientCheckbox';

/** The record has the chosen side and quantity, or no side when the ingredient is removed. */
export type ToppingHandler = (category: string, record: Ingredient, wasSelected: boolean) => void;

interface Props {
  ingredient: ToppingSection;
  selected?: Ingredient[];
  /** The surrounding area is open. Opening it opens this list too. */
  showIngredients: boolean;
  onChangeMultipleSelectedIngredients: ToppingHandler;
}

/** The tiles of one category. */
export const IngredientCheckboxList = ({
  ingredient: {category, items, title},
  selected,
  showIngredients,
  onChangeMultipleSelectedIngredients,
}: Props) => {
  const [isOpen, setOpen] = useState(true);
  const [wasShown, setWasShown] = useState(showIngredients);
  if (wasShown !== showIngredients) {
    setWasShown(showIngredients);
    if (showIngredients) setOpen(true);
  }

  const change = useCallback(
    (record: Ingredient, wasSelected: boolean) => onChangeMultipleSelectedIngredients(category, record, wasSelected),
    [category, onChangeMultipleSelectedIngredients],
  );
  const selectedById = hashSelectedIngredients(selected);

  return (
    <>
      <View style={styles.header}>
        <Separator style={styles.separator} text={title} textStyle={styles.title} />
        <SectionToggle isOpen={isOpen} onChange={setOpen} title={title} />
      </View>
      <Collapsible collapsed={!isOpen} shouldAnimate={false}>
        <View style={styles.grid}>
          {items.map(item => (
            <IngredientCheckbox
              ingredient={item}
              key={item.id}
              onPressIngredientCheckbox={change}
              selected={selectedById[item.id]}
            />
          ))}
        </View>
      </Collapsible>
    </>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 10,
    marginBottom: 20,
    marginHorizontal: WINDOW_WIDTH * 0.06,
  },
  separator: {flex: 1},
  title: {...typography.radioVariantTitle, minWidth: '33%'},
  grid: {flexDirection: 'row', flexWrap: 'wrap', paddingLeft: WINDOW_WIDTH * 0.04, paddingRight: WINDOW_WIDTH * 0.02},
});
