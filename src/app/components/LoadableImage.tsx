import {useState} from 'react';
import {ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowRebranding} from '@/store/settings/flags';
import PlaceholderNew from '@drawings/placeholder-new.svg';
import Placeholder from '@drawings/placeholder.svg';

import {isBundledImage, Picture, type PictureOptions} from './Picture';
import {withPictureSource} from './withPictureSource';

interface Props extends Pick<PictureOptions, 'source' | 'resizeMode' | 'blurRadius' | 'accessibilityLabel'> {
  style?: StyleProp<ViewStyle>;
}

const PizzaBox = ({isLoading}: {isLoading: boolean}) => {
  const Box = useFlag(shouldShowRebranding) ? PlaceholderNew : Placeholder;
  return (
    <View aria-hidden style={styles.overlay}>
      <View style={styles.placeholder}>
        <Box height="100%" width="100%" />
      </View>
      {isLoading && <ActivityIndicator color={colors.boulder} size="small" />}
    </View>
  );
};

const Loadable = ({source, style, ...props}: Props) => {
  const [ended, setEnded] = useState<{uri?: string; status: 'shown' | 'failed'}>();
  const isBundled = isBundledImage(source);
  const uri = isBundled ? undefined : source?.uri;
  // Another source starts over.
  const status = ended && ended.uri === uri ? ended.status : 'loading';
  const end = (result: 'shown' | 'failed') => () => setEnded({uri, status: result});

  return (
    <View style={[styles.frame, style]}>
      <Picture {...props} onError={end('failed')} onLoad={end('shown')} source={source} />
      {!isBundled && status !== 'shown' && <PizzaBox isLoading={!!uri && status === 'loading'} />}
    </View>
  );
};

/** An image of a product or a prize, with a pizza box as the placeholder until it has loaded. */
export const LoadableImage = withPictureSource(Loadable);

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.separator,
  },
  placeholder: {position: 'absolute', top: 20, right: 20, bottom: 20, left: 20},
});
