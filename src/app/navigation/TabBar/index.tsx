import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {colors} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowNewCartTabButton} from '@/store/settings/flags';

import {TabBarItem} from './TabBarItem';
import {useTabBar} from './useTabBar';

/** The bar under the tabs. Its cart button is no tab: it opens the cart over everything. */
export const TabBar = () => {
  const {bottom} = useSafeAreaInsets();
  const {tabs, press} = useTabBar();
  const highlightsCart = useFlag(shouldShowNewCartTabButton);
  return (
    <View accessibilityRole="tablist" style={[styles.bar, {paddingBottom: 5 + bottom}]}>
      {tabs.map(tab => {
        const isHighlighted = tab.name === 'CheckOrder' && highlightsCart;
        const icon = isHighlighted ? 'cart' : tab.icon;
        return <TabBarItem key={tab.name} {...tab} icon={icon} isHighlighted={isHighlighted} onPress={press} />;
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    padding: 5,
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderTopColor: colors.grey50,
  },
});
