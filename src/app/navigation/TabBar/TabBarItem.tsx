import {memo} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';
import type {IconName} from '@/config/icons';

import type {TabKey} from './tabSettings';

const ONE_LINE = {numberOfLines: 1};
const TAB_ICON_SIZE = 24;
const TAB_COLOR = colors.grey200;
const ACTIVE_TAB_COLOR = colors.basil500;

interface Props {
  name: TabKey;
  icon: IconName;
  label: string;
  count: number;
  isActive: boolean;
  /** Stands out on a square of its own, whichever tab is shown. */
  isHighlighted: boolean;
  onPress: (name: TabKey) => void;
}

export const TabBarItem = memo(function TabBarItem({
  name,
  icon,
  label,
  count,
  isActive,
  isHighlighted,
  onPress,
}: Props) {
  return (
    <Pressable
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={() => onPress(name)}
      style={styles.item}
    >
      <Text textProps={ONE_LINE} style={[styles.label, isActive && styles.activeLabel]}>
        {label}
      </Text>
      <View style={isHighlighted && styles.highlight}>
        <Icon color={isActive || isHighlighted ? ACTIVE_TAB_COLOR : TAB_COLOR} name={icon} size={TAB_ICON_SIZE} />
        {count > 0 && (
          <View style={styles.badge}>
            <Text style={styles.count}>{count}</Text>
          </View>
        )}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  // Reversed so that the label precedes the count, as in the accessible name.
  item: {
    flex: 1,
    flexDirection: 'column-reverse',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
  },
  // The margins take back the padding, so that the label lines up with its neighbours.
  highlight: {
    marginTop: -5,
    marginBottom: -3,
    padding: 4,
    borderRadius: 4,
    backgroundColor: colors.pepperoncini500,
  },
  badge: {
    position: 'absolute',
    top: -5,
    right: -8,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  count: {...typography.tabBarBadge, lineHeight: 13, textAlign: 'center'},
  label: {
    ...typography.tabBarLabel,
    lineHeight: 13,
    marginTop: 3,
    textAlign: 'center',
    // On a narrow phone the longest label borrows room from its neighbours.
    alignSelf: 'stretch',
    marginHorizontal: -8,
    maxWidth: '150%',
  },
  activeLabel: {color: ACTIVE_TAB_COLOR},
});
