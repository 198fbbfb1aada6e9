import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {offerItemByLoyaltyVariants} from '@/app/screens/Home/screens/Menu/components/OfferMenuItem/levels';
import {colors, spacingTokens} from '@/app/styles';
import type {LoyaltyLevel} from '@/store/loyalties/types';

import {SectionTitle} from './SectionTitle';
import {strings} from './texts';

const BADGE_SIZE = 64;

const IconLevelItem = ({level}: {level: number}) => {
  const Badge = offerItemByLoyaltyVariants[level]?.asset;
  return Badge ? <Badge size={BADGE_SIZE} /> : null;
};

export const LoyaltyLevels = ({loyaltyLevels}: {loyaltyLevels: LoyaltyLevel[]}) => {
  const [selectedLevel, select] = useState<number>();
  const selected = loyaltyLevels.find(({level}) => level === selectedLevel) ?? loyaltyLevels[0];
  if (!selected) return null;

  return (
    <View style={styles.section}>
      <SectionTitle subtitle={strings.BENEFITS_FOR_LEVEL()} title={strings.ACCUMULATE_POINTS()} />
      <View role="tablist" style={styles.levels}>
        {loyaltyLevels.map(({level, name}) => {
          const isSelected = level === selected.level;
          return (
            <Touchable
              key={level}
              accessibilityRole="tab"
              activeOpacity={1}
              aria-selected={isSelected}
              style={[styles.level, !isSelected && styles.faded]}
              onPress={() => select(level)}
            >
              <IconLevelItem level={level} />
              <Text xxsBodyBold>{name}</Text>
            </Touchable>
          );
        })}
      </View>
      <Card style={styles.card}>
        {selected.loyaltyBenefits.map(({description}, index) => (
          <View key={index} style={styles.benefit}>
            <Icon color={colors.crimson} name="pizza" size={20} />
            <Text xsBody style={styles.description}>
              {description?.trim()}
            </Text>
          </View>
        ))}
      </Card>
    </View>
  );
};

const {SPACING_XXS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_MD},
  levels: {flexDirection: 'row', justifyContent: 'space-evenly'},
  level: {alignItems: 'center', gap: SPACING_XXS},
  faded: {opacity: 0.5},
  card: {
    justifyContent: 'center',
    gap: SPACING_SM,
    minHeight: 200,
    padding: SPACING_MD,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.separator,
  },
  benefit: {flexDirection: 'row', gap: SPACING_SM},
  description: {flex: 1},
});
