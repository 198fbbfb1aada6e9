import {StyleSheet} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {strings} from '@/app/screens/Home/screens/Menu/components/CustomPizza/texts';
import type {Ingredient} from '@/store/pizza/types';

/** Names what the pizza comes without, in the builders that offer no replacement. */
export const SoldOutNotes = ({ingredients}: {ingredients: readonly Ingredient[]}) =>
  ingredients.map(({id, name}) => (
    <CustomText center key={id} style={styles.note}>
      {strings.SOLD_OUT(name)}
    </CustomText>
  ));

const styles = StyleSheet.create({note: {marginBottom: 12}});
