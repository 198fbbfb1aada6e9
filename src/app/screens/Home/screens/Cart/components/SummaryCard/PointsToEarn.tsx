import {StyleSheet, View} from 'react-native';

import {InfoTooltip} from '@/app/components/InfoTooltip';
import {PointsLogo} from '@/app/components/PointsLogo';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {pointsMultiplierProductsSelector} from '@/store/loyalties/selectors';

import {strings} from '../../texts';

/** The points that the order earns a member, or that a guest misses. */
export const PointsToEarn = () => {
  const isLogged = useSelector(isLoggedUserSelector);
  const {totalNoMultiply, totalWithMultiply} = useSelector(pointsMultiplierProductsSelector);
  const color = isLogged ? colors.grey400 : colors.error600;

  const logo = (
    // Screen readers skip images, but this one is part of the sentence.
    <View accessible aria-label={strings.FORNO_POINTS('').trim()} role="img">
      <PointsLogo height={28} width={74} />
    </View>
  );

  return (
    <View style={styles.row}>
      {isLogged && logo}
      <Text xxsBody style={[styles.label, {color}]}>
        {(isLogged ? strings.PINNED_EARN_FORNO_POINTS() : strings.PINNED_LOSE_FORNO_POINTS()).trim()}
      </Text>
      {!isLogged && logo}
      <InfoTooltip
        iconColor={color}
        info={isLogged ? strings.INFO_FORNO_POINTS() : strings.LOGIN_TO_USE_FORNO_POINTS()}
      />
      <View style={styles.points}>
        {totalNoMultiply !== totalWithMultiply && (
          <Text xxsBody style={[styles.struck, !isLogged && {color}]}>
            {strings.TEXT_WITH_PLUS(totalNoMultiply)}
          </Text>
        )}
        <Text xsBodyBold style={{color: isLogged ? colors.fornoPointsGreen : color}}>
          {strings.TEXT_WITH_PLUS(totalWithMultiply)}
        </Text>
      </View>
    </View>
  );
};

const {SPACING_XXS} = spacingTokens;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS, minHeight: 44},
  label: {flexShrink: 1},
  points: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS, marginLeft: 'auto'},
  struck: {color: colors.silver, textDecorationLine: 'line-through'},
});
