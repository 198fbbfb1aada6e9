import {useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {isBundledImage, Picture} from '@/app/components/Picture';
import type {SourceModel} from '@/utils/models';
import ImagePlaceholder from '@drawings/ic_image.svg';

interface Props {
  source: SourceModel;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export const ItemIcon = ({source, size, style}: Props) => {
  const [isLoaded, setLoaded] = useState(false);

  return (
    <View style={[{width: size, height: size}, style]}>
      {!isLoaded && !isBundledImage(source) && <ImagePlaceholder size={size} />}
      <Picture onLoad={() => setLoaded(true)} resizeMode="contain" source={source} />
    </View>
  );
};
