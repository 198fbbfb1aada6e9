import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {ModalWrapper} from '@/app/components/ModalWrapper';
import {colors} from '@/app/styles';
import type {RouteName} from '@/store/nav/routes';

import {ScreenHeader} from './ScreenHeader';
import {screensNavOptions} from './options';
import {useScreenNavigation} from './screenNavigation';

interface Props {
  name: RouteName;
  canGoBack: boolean;
  onRetry: () => void;
}

/** Replaces a screen that failed to render. Where the way out was part of that screen, it brings its own. */
export const ScreenError = ({name, canGoBack, onRetry}: Props) => {
  const {goBack} = useScreenNavigation();
  const {header, rising, right} = screensNavOptions[name] ?? {};
  const error = <ErrorView handleError={onRetry} />;

  if (rising && header === 'none') return <ModalWrapper shouldShowClose>{error}</ModalWrapper>;

  const needsWayBack = canGoBack && (header === 'none' || (header === 'transparent' && !right));
  return (
    <View style={styles.screen}>
      {needsWayBack && <ScreenHeader canGoBack name={name} onBack={goBack} options={{header: 'plain'}} params={{}} />}
      {error}
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: colors.white}});
