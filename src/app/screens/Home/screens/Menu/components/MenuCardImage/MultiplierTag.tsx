import {StyleSheet, View} from 'react-native';

import {PointsLogo} from '@/app/components/PointsLogo';
import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {shouldShowLoyalty, shouldShowRebranding} from '@/store/settings/flags';

import {wedgeStyle} from '../DiscountRibbon';

const HEIGHT = 28;

export const PointsLogoWhite = () => <PointsLogo color={colors.white} height={20} width={56} />;

/** Tells a member that the item earns points at a multiplied rate. */
export const MultiplierTag = ({multiplier}: {multiplier: number}) => {
  const isLogged = useSelector(isLoggedUserSelector);
  const showLoyalty = useFlag(shouldShowLoyalty);
  const isRebranded = useFlag(shouldShowRebranding);
  if (!isLogged || !showLoyalty) return null;

  return (
    <View style={styles.tag}>
      <View style={[styles.label, !isRebranded && styles.rounded]}>
        <Text style={typography.tagFornoPointsMultiplier}>{`X${multiplier}`}</Text>
        <PointsLogoWhite />
      </View>
      {isRebranded && <View style={styles.wedge} />}
    </View>
  );
};

const styles = StyleSheet.create({
  tag: {position: 'absolute', top: 8, left: 0, flexDirection: 'row'},
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: HEIGHT,
    paddingHorizontal: 8,
    backgroundColor: colors.loyaltyRed,
  },
  rounded: {borderTopRightRadius: HEIGHT / 2, borderBottomRightRadius: HEIGHT / 2},
  wedge: wedgeStyle(HEIGHT),
});
