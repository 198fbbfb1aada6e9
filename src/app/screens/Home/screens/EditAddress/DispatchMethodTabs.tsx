import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors} from '@/app/styles';
import {getDeliveryType} from '@/store/delivery/methods';
import type {DispatchMethodTab} from '@/store/delivery/tabs';
import type {DispatchTab} from '@/store/delivery/types';

interface Props {
  tabs: readonly DispatchMethodTab[];
  activeTab: DispatchTab;
  onPress: (tab: DispatchTab) => void;
}

export const DispatchMethodTabs = ({tabs, activeTab, onPress}: Props) => (
  <View accessibilityRole="tablist" style={styles.outline}>
    {tabs.map(({name, isDisabled}) => {
      const isActive = name === activeTab;
      return (
        <Touchable
          key={name}
          accessibilityRole="tab"
          aria-selected={isActive}
          disabled={isDisabled}
          onPress={() => onPress(name)}
          style={[styles.tab, isActive && styles.activeTab]}
        >
          <Text style={[styles.title, isActive && styles.activeTitle, isDisabled && styles.disabledTitle]} xsBodyBold>
            {getDeliveryType(name)}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  outline: {
    flexDirection: 'row',
    padding: 2,
    borderWidth: 1,
    borderRadius: MIN_TOUCH_SIZE,
    borderColor: colors.grey100,
  },
  tab: {flex: 1, height: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: MIN_TOUCH_SIZE},
  activeTab: {backgroundColor: colors.basil500},
  title: {color: colors.basil500},
  activeTitle: {color: colors.white},
  disabledTitle: {color: colors.grey200},
});
