import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';
import {NutritionalInfo} from '@/app/v2/components/NutritionalInfo';
import {IS_SMALL_DEVICE, WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';
import type {NutritionalInfo as Figures} from '@/store/menu/types';

import type {SheetPizzaItem} from '../types';
import {getPizzaImage} from '../utils';

// On a narrow phone it leaves room for the close button.
const IMAGE_SIZE = Math.min(WINDOW_HEIGHT / (IS_SMALL_DEVICE ? 2.5 : 3), WINDOW_WIDTH - 90);

interface Props extends Pick<SheetPizzaItem, 'menuable'> {
  /** Of the selected size and crust. */
  nutritionalInfo?: Figures | null;
}

export const PizzaTitle = memo(function PizzaTitle({menuable, nutritionalInfo}: Props) {
  return (
    <>
      <LoadableImage source={getPizzaImage(menuable)} style={styles.image} />
      <View style={styles.row}>
        {!!menuable?.name && (
          <Text center style={styles.name} textProps={{role: 'heading'}}>
            {menuable.name}
          </Text>
        )}
        {nutritionalInfo && <NutritionalInfo nutritionalInfo={nutritionalInfo} tags={menuable?.foodType} />}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  image: {alignSelf: 'center', width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: 20},
  // As high without nutrition figures as with them, so that a change of size doesn't move the choices.
  row: {minHeight: 79, marginTop: 5, paddingTop: 10, paddingHorizontal: 30},
  name: {...typography.ingredientsTitle, color: colors.black},
});
