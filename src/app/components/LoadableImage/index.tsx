import {isValidElement, useState} from 'react';
import {ActivityIndicator, Image, ImageStyle, StyleProp, StyleSheet, View, ViewStyle} from 'react-native';

import {withPictureSource} from '@/app/components/withPictureSource';
import {colors} from '@/app/styles';
import {shouldShowRebranding} from '@/store/settings/flags';
import type {SourceModel} from '@/utils/models';
import PlaceholderNew from '@drawings/placeholder-new.svg';
import Placeholder from '@drawings/placeholder.svg';

import {RemoteImage} from './RemoteImage';
import type {RemoteImageProps} from './RemoteImage.types';

interface Props extends Pick<RemoteImageProps, 'resizeMode' | 'accessibilityLabel'> {
  source?: SourceModel;
  style?: StyleProp<ImageStyle>;
}

const PizzaBox = ({isLoading}: {isLoading: boolean}) => {
  const Box = shouldShowRebranding() ? PlaceholderNew : Placeholder;
  return (
    <View aria-hidden style={styles.overlay}>
      <View style={styles.placeholder}>
        <Box height="100%" width="100%" />
      </View>
      {isLoading && <ActivityIndicator color={colors.boulder} size="small" />}
    </View>
  );
};

const Picture = ({source, style, ...props}: Props) => {
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');
  const remote = typeof source === 'object' && 'uri' in source && source.uri ? source : undefined;

  const renderPicture = () => {
    // The app's own pictures are there at once.
    if (isValidElement(source)) return source;
    if (typeof source === 'number') return <Image {...props} source={source} style={styles.own} />;
    return (
      <>
        {remote && (
          <RemoteImage
            {...props}
            onError={() => setStatus('failed')}
            onLoad={() => setStatus('shown')}
            source={remote}
          />
        )}
        {status !== 'shown' && <PizzaBox isLoading={!!remote && status === 'loading'} />}
      </>
    );
  };

  return <View style={[styles.frame, style as StyleProp<ViewStyle>]}>{renderPicture()}</View>;
};

/** A picture of something to eat or to win, with a pizza box in its place until it has loaded. */
export const LoadableImage = withPictureSource(Picture);

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  own: {width: '100%', height: '100%'},
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.separator,
  },
  placeholder: {position: 'absolute', top: 20, right: 20, bottom: 20, left: 20},
});
