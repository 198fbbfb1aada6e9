import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';
import {NutritionalTags as ProductTags} from '@/app/v3/components/NutritionalTags';
import type {NutritionalInfo as Figures} from '@/store/menu/types';
import Piece from '@drawings/icon-pizza.svg';

import {NutritionalTooltip} from './components/NutritionalDetail';

export {ProductTags};

const PortionCount = ({portions}: {portions: string}) => (
  <View style={styles.portions}>
    <Piece color={colors.doveGray} size={17} />
    <Text style={typography.selectorAndTabFont}>{portions}</Text>
  </View>
);

interface Props {
  tags?: readonly string[];
  nutritionalInfo?: Figures | null;
}

/** A pizza's food types and portions, over a link to its calories and grams. */
export const NutritionalInfo = ({tags, nutritionalInfo}: Props) => {
  const portions = nutritionalInfo?.portions;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {!!tags?.length && <ProductTags tags={tags} />}
        {typeof portions === 'string' && portions !== '' && <PortionCount portions={portions} />}
      </View>
      {nutritionalInfo && <NutritionalTooltip nutritionalData={nutritionalInfo} />}
    </View>
  );
};

const styles = StyleSheet.create({
  block: {alignItems: 'flex-end', justifyContent: 'flex-end'},
  row: {flexDirection: 'row', alignItems: 'center'},
  portions: {flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 5},
});
