import {Fragment, memo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {Icon} from '@/app/components/Icon';
import {RefreshControl} from '@/app/components/RefreshControl';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import Stars from '@drawings/bg_stars_green.svg';

import {ClosestToRedeemCard} from './components/ClosestToRedeemCard';
import {LoyaltyProductCard} from './components/LoyaltyProductCard';
import {strings} from './texts';
import type {PointsViewProps} from './types';
import {useAnimatedPoints} from './useAnimatedPoints';

const STAR_SIZE = 18;

const CountedPoints = ({userPoints}: Pick<PointsViewProps, 'userPoints'>) =>
  strings.FORNO_POINTS_NUMBER(useAnimatedPoints(userPoints));

const Balance = ({userPoints}: Pick<PointsViewProps, 'userPoints'>) => (
  <View style={styles.balance}>
    <Text white xsBodyBold>
      {strings.HAVE()}
    </Text>
    <Icon color={colors.white} name="star" size={STAR_SIZE} />
    <Text white xsBodyBold>
      <CountedPoints userPoints={userPoints} />
    </Text>
  </View>
);

/** The customer's points over what they can buy. */
export const PointsView = memo(function PointsView({
  userPoints,
  loyalties,
  closestToRedeem,
  loading,
  cartLoading,
  handleRefresh,
  onRedeemProduct,
}: PointsViewProps) {
  return (
    <View style={styles.screen}>
      <Stars height="50%" style={styles.stars} width="100%" />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl onRefresh={handleRefresh} refreshing={loading} />}
        tabIndex={0}
      >
        <View style={styles.header}>
          <Balance userPoints={userPoints} />
        </View>
        {closestToRedeem && (
          <Card style={styles.card}>
            <ClosestToRedeemCard product={closestToRedeem} userPoints={userPoints} />
            {loyalties.map((product, index) => (
              <Fragment key={product.id}>
                {index > 0 && <Separator />}
                <LoyaltyProductCard
                  disabled={cartLoading || userPoints < product.points}
                  onRedeemProduct={onRedeemProduct}
                  product={product}
                />
              </Fragment>
            ))}
          </Card>
        )}
      </ScrollView>
    </View>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.oceanGreen},
  stars: {position: 'absolute', top: 0},
  content: {paddingHorizontal: SPACING_SM, paddingBottom: SPACING_LG},
  header: {minHeight: 70, alignItems: 'center', justifyContent: 'center'},
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XXS,
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_MD,
    borderRadius: 20,
    backgroundColor: colors.seaGreen,
  },
  card: {paddingHorizontal: SPACING_MD, borderRadius: 12},
});
