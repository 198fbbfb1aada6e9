import {useEffect, useState} from 'react';
import {Image} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {openWebPage} from '@/platform/webPage';

interface Props {
  src?: string;
  alt?: string;
}

/** At most as wide as the text. A press opens the image by itself, where small print can be enlarged. */
export const HtmlImage = ({src = '', alt}: Props) => {
  const [size, setSize] = useState<{width: number; height: number}>();
  const name = alt || accessibleNames.image;

  useEffect(() => {
    // An image that doesn't load leaves its name.
    Image.getSize(
      src,
      (width, height) => setSize({width, height}),
      () => {},
    );
  }, [src]);

  return (
    <Touchable accessibilityLabel={name} onPress={() => void openWebPage(src)} role="link">
      {size ? (
        <Image
          source={{uri: src}}
          style={{width: '100%', maxWidth: size.width, aspectRatio: size.width / size.height}}
        />
      ) : (
        <CustomText>{name}</CustomText>
      )}
    </Touchable>
  );
};
