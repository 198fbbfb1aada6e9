import {StyleSheet, View} from 'react-native';

import {colors} from '@/app/styles';

import {ScreenHost} from './ScreenHost';
import {Tabs} from './Tabs';
import {TopTabBar} from './TopTabBar';
import {screenOf} from './screens';

/** The active and the past orders. Only the bar above them switches between the two. */
export const OrdersTabs = () => (
  <View style={styles.orders}>
    <TopTabBar />
    <Tabs>{({key, name}) => <ScreenHost component={screenOf(name)} name={name} routeKey={key} />}</Tabs>
  </View>
);

const styles = StyleSheet.create({orders: {flex: 1, backgroundColor: colors.white}});
