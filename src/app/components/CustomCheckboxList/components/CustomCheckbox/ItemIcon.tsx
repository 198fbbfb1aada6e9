import {isValidElement, useState} from 'react';
import {Image, StyleProp, View, ViewStyle} from 'react-native';

import {RemoteImage} from '@/app/components/LoadableImage/RemoteImage';
import type {SourceModel} from '@/utils/models';
import ImagePlaceholder from '@drawings/ic_image.svg';

interface Props {
  source: SourceModel;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export const ItemIcon = ({source, size, style}: Props) => {
  const [isLoaded, setLoaded] = useState(false);

  const renderPicture = () => {
    if (isValidElement(source)) return source;
    if (typeof source === 'number') return <Image source={source} style={{width: size, height: size}} />;
    if (!('uri' in source)) return null;
    return (
      <>
        {!isLoaded && <ImagePlaceholder size={size} />}
        <RemoteImage onLoad={() => setLoaded(true)} resizeMode="contain" source={source} />
      </>
    );
  };

  return <View style={[{width: size, height: size}, style]}>{renderPicture()}</View>;
};
