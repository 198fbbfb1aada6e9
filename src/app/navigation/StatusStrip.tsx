import {StatusBar} from 'expo-status-bar';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {useSelector} from '@/app/useSelector';
import {getCurrentRouteName} from '@/store/nav/model';

import {statusBarOf} from './statusBar';

/** The app extends under the system's status bar, so it provides the bar's background. */
export const StatusStrip = () => {
  const {top} = useSafeAreaInsets();
  const {content, background, animated} = useSelector(({nav}) => statusBarOf(getCurrentRouteName(nav)));
  return (
    <>
      <StatusBar animated={animated} style={content} />
      <View pointerEvents="none" style={[styles.strip, {height: top, backgroundColor: background}]} />
    </>
  );
};

const styles = StyleSheet.create({strip: {position: 'absolute', top: 0, left: 0, right: 0}});
