import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {ProductImage} from '@/app/components/ProductImage';
import {Separator} from '@/app/components/Separator';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {NutritionalInfo, Picture} from '@/store/menu/types';

import {ProductDescription} from '../ProductDetail/ProductDescription';

interface Props {
  pictures?: Picture[];
  title?: string;
  foodType?: string;
  description?: string | null;
  fullDescription?: string | null;
  /** Of the selected size and crust. */
  nutritionalInfo?: NutritionalInfo | null;
}

export const PizzaDetailHeader = memo(function PizzaDetailHeader({
  pictures,
  title = '',
  foodType,
  description,
  fullDescription,
  nutritionalInfo,
}: Props) {
  return (
    <>
      <ProductImage
        foodType={foodType}
        image={getLargeProductImage(pictures)}
        nutritionalInfo={nutritionalInfo}
        title={title}
      />
      <ProductDescription text={fullDescription || description} />
      <Separator style={styles.separator} />
    </>
  );
});

const styles = StyleSheet.create({
  separator: {marginHorizontal: 16, marginTop: 16},
});
