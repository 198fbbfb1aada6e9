import {useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {isBundledImage, Picture} from '@/app/components/Picture';
import type {SourceModel} from '@/utils/models';
import {imageCategories} from '@/utils/products';
import ImagePlaceholder from '@drawings/ic_image.svg';

import type {CheckboxItem} from '../selection';

interface Props {
  source: SourceModel;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export const getIngredientImage = ({
  icon,
  pictures,
}: Pick<CheckboxItem, 'icon' | 'pictures'>): SourceModel | undefined => {
  const uri = pictures?.find(({category}) => category === imageCategories.ICON)?.url;
  return icon ?? (uri ? {uri} : undefined);
};

export const ItemIcon = ({source, size, style}: Props) => {
  const [isLoaded, setLoaded] = useState(false);

  return (
    <View style={[{width: size, height: size}, style]}>
      {!isLoaded && !isBundledImage(source) && <ImagePlaceholder size={size} />}
      <Picture onLoad={() => setLoaded(true)} resizeMode="contain" source={source} />
    </View>
  );
};
