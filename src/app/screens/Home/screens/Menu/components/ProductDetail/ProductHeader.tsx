import {StyleSheet} from 'react-native';

import {ProductImage} from '@/app/components/ProductImage';
import {Text} from '@/app/components/Text';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {Picture} from '@/store/menu/types';
import {imageCategories} from '@/utils/products';

import type {Choice} from './selection';

const descriptionProps = {numberOfLines: 3};

const Description = ({text}: {text?: string | null}) =>
  text ? (
    <Text xsBody grey300 style={styles.description} textProps={descriptionProps}>
      {text}
    </Text>
  ) : null;

interface Props {
  item?: Choice;
  productName?: string;
  productPicture?: Picture[];
}

export const ProductHeader = ({item, productName, productPicture}: Props) => (
  <>
    <ProductImage
      image={getLargeProductImage(productPicture, imageCategories.ICON)}
      title={productName || item?.menuable?.productName || item?.menuable?.name || ''}
    />
    <Description text={item?.fullDescription || item?.description} />
    <Description text={item?.dropdownText} />
  </>
);

const styles = StyleSheet.create({
  description: {marginTop: 16, marginHorizontal: 16},
});
