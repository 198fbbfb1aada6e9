import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {useWindowWidth} from '@/app/useWindowWidth';
import {alcoholMessageSelector} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {Video} from '@/platform/Video';
import {isMenuItem} from '@/store/menu/sections';
import type {Banner} from '@/store/menu/types';
import {sizeImage} from '@/utils/products';

import {findBannerTarget} from '../../banners';
import {BANNER_ASPECT_RATIO} from '../../layout';

interface Props {
  item: Banner;
  isActive: boolean;
  /** Pages that the carousel hasn't come near yet download nothing. */
  isLoaded: boolean;
  onBannerPress: (banner: Banner) => void;
}

const BannerMedia = ({item: {pictures, videos}, isActive}: Pick<Props, 'item' | 'isActive'>) => {
  const url = videos?.[0]?.url;
  const poster = url && pictures?.[0]?.thumbnails?.large;
  return (
    <>
      <LoadableImage
        pictures={pictures}
        resizeMode="cover"
        sizeImage={sizeImage.LARGE}
        style={StyleSheet.absoluteFill}
        thumbnail
        uri={poster}
      />
      {url ? <Video paused={!isActive} url={url} /> : null}
    </>
  );
};

/** A banner is as wide as the window. */
const usePageStyle = () => [styles.page, {width: useWindowWidth()}];

/** What a banner without an image looks like. */
export const BannerPlace = () => <LoadableImage style={usePageStyle()} />;

export const BannerSlide = memo(function BannerSlide({item, isActive, isLoaded, onBannerPress}: Props) {
  // A banner has no text of its own.
  const name = useSelector(state => {
    const target = findBannerTarget(state, item);
    if (!target || !isMenuItem(target)) return target?.name;
    return alcoholMessageSelector(state, target) === undefined ? target.menuable.name : undefined;
  });
  const style = usePageStyle();
  const media = isLoaded && <BannerMedia isActive={isActive} item={item} />;

  // What can't be had here or now can't be opened either.
  if (!name) return <View style={style}>{media}</View>;
  return (
    <Touchable accessibilityLabel={name} style={style} onPress={() => onBannerPress(item)}>
      {media}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  page: {aspectRatio: BANNER_ASPECT_RATIO, backgroundColor: colors.separator},
});
