import {ProductImage} from '@/app/components/ProductImage';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {Picture} from '@/store/menu/types';
import {imageCategories} from '@/utils/products';

import {ProductDescription} from './ProductDescription';
import type {Choice} from './selection';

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
    <ProductDescription text={item?.fullDescription || item?.description} />
    <ProductDescription text={item?.dropdownText} />
  </>
);
