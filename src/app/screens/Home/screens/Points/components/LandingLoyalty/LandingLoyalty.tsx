import {ScrollView, StyleSheet} from 'react-native';

import type {Invitation} from '@/app/components/InviteFriendsCard/useInvitation';
import {spacingTokens} from '@/app/styles';
import type {LoyaltyLevel} from '@/store/loyalties/types';

import {FrequentQuestions} from './FrequentQuestions';
import {HowItWorks} from './HowItWorks';
import {InviteAndWin} from './InviteAndWin';
import {LoyaltyHeader} from './LoyaltyHeader';
import {LoyaltyLevels} from './LoyaltyLevels';

interface Props {
  loyaltyLevels: LoyaltyLevel[];
  /** Null for whoever can't invite friends. */
  invitation: Invitation | null;
}

/** What the loyalty programme offers, on one page. */
export const LandingLoyalty = ({loyaltyLevels, invitation}: Props) => (
  <ScrollView bounces={false} contentContainerStyle={styles.content}>
    <LoyaltyHeader />
    <HowItWorks />
    <LoyaltyLevels loyaltyLevels={loyaltyLevels} />
    {invitation && <InviteAndWin {...invitation} />}
    <FrequentQuestions />
  </ScrollView>
);

const {SPACING_MD, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  content: {gap: SPACING_XL, paddingTop: SPACING_MD, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_XL},
});
