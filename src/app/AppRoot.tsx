import {StyleSheet} from 'react-native';
import {Provider} from 'react-redux';

import {GestureRoot} from '@/platform/GestureRoot';
import {sentryWrap} from '@/platform/monitoring';
import {reduxStore} from '@/store';

import {App} from './App';

const WithStore = sentryWrap(() => (
  <Provider store={reduxStore}>
    <App />
  </Provider>
));

export const AppRoot = () => (
  <GestureRoot style={styles.root}>
    <WithStore />
  </GestureRoot>
);

const styles = StyleSheet.create({root: {flex: 1}});
