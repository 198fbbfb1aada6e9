import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {LOYALTY_LEVELS, PRICES} from '@/store/loyalties/constants';
import {formatMoneyNoSpace} from '@/utils/format';

import {SectionTitle} from './SectionTitle';
import {strings} from './texts';

const BADGE_SIZE = 40;

const getEarnedPoints = () =>
  strings.HOW_WORKS_STEP_TWO(formatMoneyNoSpace(PRICES.price), PRICES.points) +
  (PRICES.points > 1 ? strings.MULTIPLE_FORNO_POINTS() : strings.ONE_FORNO_POINT());

export const HowItWorks = () => {
  const {BRONZE, SILVER, GOLD} = LOYALTY_LEVELS;
  const steps = [
    {number: BRONZE, text: strings.HOW_WORKS_STEP_ONE()},
    {number: SILVER, text: getEarnedPoints()},
    {number: GOLD, text: strings.HOW_WORKS_STEP_THREE()},
  ];

  return (
    <View style={styles.section}>
      <SectionTitle subtitle={strings.IS_VERY_EASY()} title={strings.HOW_WORKS_TITLE()} />
      {steps.map(({number, text}) => (
        <View key={number} style={styles.step}>
          <View style={styles.badge}>
            <Text white sBodyBold>
              {number}
            </Text>
          </View>
          <Text xsBody style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
};

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_MD},
  step: {flexDirection: 'row', alignItems: 'center', gap: SPACING_MD},
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: colors.basil500,
  },
  text: {flex: 1},
});
