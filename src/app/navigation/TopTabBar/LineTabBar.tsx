import {Pressable, StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {useTopTabs} from './useTopTabs';

export const LineTabBar = () => {
  const {tabs} = useTopTabs();
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map(({name, label, isActive, onPress}) => (
        <Pressable key={name} accessibilityRole="tab" aria-selected={isActive} onPress={onPress} style={styles.tab}>
          <Text center style={[styles.label, {color: isActive ? colors.basil500 : colors.boulder}]} xsHeading>
            {label}
          </Text>
          <View style={[styles.indicator, isActive && styles.shown]} />
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingTop: 10,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.basil500,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  tab: {width: 150, minHeight: 44, alignItems: 'center', justifyContent: 'flex-end'},
  // The longest label is a little wider than its tab, and would break into two lines.
  label: {marginHorizontal: -10, textTransform: 'none'},
  indicator: {width: 90, height: 4, marginTop: 8},
  shown: {backgroundColor: colors.basil500},
});
