import {StyleSheet, View} from 'react-native';

import {OrdersTabs} from './OrdersTabs';
import {ScreenHost} from './ScreenHost';
import {TabBar} from './TabBar';
import {Tabs} from './Tabs';
import {screenOf} from './screens';

/** The tabs at the bottom of the app. */
export const Home = () => (
  <View style={styles.home}>
    <Tabs>
      {({key, name}) => (
        <ScreenHost component={name === 'Orders' ? OrdersTabs : screenOf(name)} name={name} routeKey={key} />
      )}
    </Tabs>
    <TabBar />
  </View>
);

const styles = StyleSheet.create({home: {flex: 1}});
