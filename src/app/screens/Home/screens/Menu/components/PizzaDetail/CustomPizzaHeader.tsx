import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Separator} from '@/app/components/Separator';
import {verticalScale} from '@/app/styles';
import {getProductImage} from '@/store/menu/pictures';
import type {Picture} from '@/store/menu/types';

import {type IngredientCounts, IngredientCountText} from './IngredientCountText';

const IMAGE_SIZE = verticalScale(70);

interface Props extends IngredientCounts {
  pictures?: Picture[];
  isPizzaByHalves?: boolean;
}

/** Stays above the lists of a pizza that the customer builds from scratch. */
export const CustomPizzaHeader = memo(function CustomPizzaHeader({pictures, isPizzaByHalves, ...counts}: Props) {
  return (
    <View>
      <View style={styles.row}>
        {!isPizzaByHalves && <LoadableImage source={getProductImage(pictures) ?? undefined} style={styles.image} />}
        <IngredientCountText {...counts} shouldCount={!isPizzaByHalves} />
      </View>
      {!isPizzaByHalves && <Separator />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 6},
  image: {width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: 10},
});
