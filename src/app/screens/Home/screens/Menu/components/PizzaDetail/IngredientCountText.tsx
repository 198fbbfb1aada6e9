import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';

import {strings} from '../CustomPizza/texts';

export interface IngredientCounts {
  minIngredients?: number;
  maxIngredients?: number;
  countIngredients?: number;
}

interface Props extends IngredientCounts {
  /** Shows the pizza's limits and the count, in place of a fixed sentence. */
  shouldCount?: boolean;
}

const Figure = ({value}: {value?: number}) => <Text style={styles.figure}> {value} </Text>;

export const IngredientCountText = ({minIngredients, maxIngredients, countIngredients, shouldCount}: Props) =>
  shouldCount ? (
    <View style={styles.block}>
      <Text center style={typography.pizzaHeaderDescription}>
        {strings.CHOOSE()}
        <Figure value={minIngredients} />
        {strings.TO()}
        <Figure value={maxIngredients} />
        {strings.INGREDIENTS()}
      </Text>
      <Text center style={typography.pizzaHeaderDescription} textProps={{'aria-live': 'polite'}}>
        {strings.HAS_ADDED()}
        <Figure value={countIngredients} />
      </Text>
    </View>
  ) : (
    <Text center style={[styles.block, typography.titleInstructions]}>
      {strings.CHOOSE_BETWEEN_INGREDIENTS()}
    </Text>
  );

const styles = StyleSheet.create({
  block: {flex: 1},
  figure: {...typography.titleInstructions, color: colors.oceanGreen},
});
