import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Picture} from '@/app/components/Picture';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import type {SourceModel} from '@/utils/models';

interface Props {
  selected: boolean;
  onPress: () => void;
  iconSource: SourceModel;
  title: string;
  children?: ReactNode;
}

export const DeliveryTimeOption = ({selected, onPress, iconSource, title, children}: Props) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={selected}
    onPress={() => onPress()}
    style={[styles.card, selected && styles.selected]}
  >
    <Picture source={iconSource} style={styles.icon} />
    <View style={styles.divider} />
    <View style={styles.texts}>
      <Text xsBodyBold>{title}</Text>
      {children}
    </View>
  </Touchable>
);

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_MD,
    height: 90,
    paddingHorizontal: SPACING_MD,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.grey50,
  },
  selected: {borderColor: colors.basil500},
  icon: {width: 26, height: 26},
  divider: {width: 1, height: 50, backgroundColor: colors.grey50},
  texts: {flex: 1},
});
