import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {typography} from '@/app/styles';
import {findSingleVariantSelectedIndex} from '@/store/pizza/variants';

import {type CarouselProps, GUTTER, VariantCarousel} from './VariantCarousel';
import type {Variant} from './variants';

interface Props<Item> extends Omit<CarouselProps<Item>, 'selectedVariantIndex'> {
  title?: string;
  selectedVariant?: readonly Variant[] | null;
}

/** Asks for one choice: the size, the crust, the sauce or the cheese. */
export const VariantSelector = <Item extends Variant>({title, selectedVariant, ...carousel}: Props<Item>) => (
  <View aria-label={title} role="radiogroup">
    <Text style={styles.title}>{title}</Text>
    <VariantCarousel
      {...carousel}
      selectedVariantIndex={findSingleVariantSelectedIndex(carousel.variants, selectedVariant)}
    />
  </View>
);

const styles = StyleSheet.create({
  title: {...typography.radioVariantTitle, marginVertical: 12, marginLeft: GUTTER},
});
