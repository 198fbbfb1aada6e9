import {StyleSheet} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import type {DrawingComponent} from '@/utils/models';

const ICON_SIZE = 32;

interface Props {
  icon: DrawingComponent;
  title: string;
  onPress: () => void;
}

export const PointsCard = ({icon: Icon, title, onPress}: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <Icon color={colors.basil500} size={ICON_SIZE} />
    <Text sHeading basil500 style={styles.title}>
      {title}
    </Text>
  </Touchable>
);

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    padding: SPACING_MD,
    borderRadius: 12,
    backgroundColor: colors.oceanGreenSoft,
    ...colors.menuShadow,
  },
  title: {flex: 1},
});
