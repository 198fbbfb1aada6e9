import {memo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {CustomButton} from '@/app/components/CustomButton';
import {Icon} from '@/app/components/Icon';
import {RefreshControl} from '@/app/components/RefreshControl';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useWindowWidth} from '@/app/useWindowWidth';
import {snapInset} from '@/platform/scrollSnap';

import {LevelStanding} from './components/LevelStanding';
import {CARD_MARGIN, LoyaltyLevelProductCard, useCardWidth} from './components/LoyaltyLevelProductCard';
import {strings} from './texts';
import type {PointsViewProps} from './types';
import {useAnimatedPoints} from './useAnimatedPoints';

const STAR_SIZE = 28;

interface Props extends PointsViewProps {
  onKnowMore: () => void;
}

const Balance = ({userPoints}: Pick<Props, 'userPoints'>) => (
  <View style={styles.balance}>
    <Text style={typography.fornoPoints}>{useAnimatedPoints(userPoints)}</Text>
    <Icon color={colors.orangePeel} name="star" size={STAR_SIZE} />
  </View>
);

/** The customer's points and level over what they can buy. */
export const LoyaltyLevelsView = memo(function LoyaltyLevelsView({
  userPoints,
  loyalties,
  loading,
  cartLoading,
  handleRefresh,
  onRedeemProduct,
  onKnowMore,
}: Props) {
  const snapInterval = useCardWidth() + 2 * CARD_MARGIN;
  const inset = (useWindowWidth() - snapInterval) / 2;

  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl onRefresh={handleRefresh} refreshing={loading} />}
      style={styles.screen}
    >
      <Card style={styles.card}>
        <Text center xsBody>
          {strings.HAVE()}
        </Text>
        <Balance userPoints={userPoints} />
        <LevelStanding />
        <CustomButton onPress={onKnowMore} primaryBtn style={styles.more} title={strings.KNOW_MORE()} />
      </Card>
      {loyalties.length > 0 && (
        <>
          <Text center style={typography.loyaltyTitleGray} textProps={{role: 'heading'}}>
            {strings.PRODUCTS_TITLE()}
          </Text>
          <Text center style={typography.loyaltyTitleGreen}>
            {strings.PRODUCTS_SUBTITLE()}
          </Text>
          <ScrollView
            bounces={false}
            decelerationRate="fast"
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            snapToAlignment="center"
            snapToInterval={snapInterval}
            tabIndex={0}
            style={snapInset(inset)}
          >
            {loyalties.map(product => (
              <LoyaltyLevelProductCard
                disabled={cartLoading || userPoints < product.points}
                key={product.id}
                onRedeemProduct={onRedeemProduct}
                product={product}
              />
            ))}
          </ScrollView>
        </>
      )}
    </ScrollView>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {backgroundColor: colors.wildSand},
  content: {gap: SPACING_XXS, paddingBottom: SPACING_LG},
  card: {alignItems: 'center', gap: SPACING_XS, margin: SPACING_SM, padding: SPACING_MD, borderRadius: 12},
  balance: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
  more: {height: 40, alignSelf: 'stretch', marginTop: 20},
});
