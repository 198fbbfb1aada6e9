import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {useInvitation} from '@/app/components/InviteFriendsCard/useInvitation';
import {Toast, type ToastHandle} from '@/app/components/Toast';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {loyaltyLevelWithBenefitsSelector} from '@/store/loyalties/selectors';
import {shouldShowMemberGetMember} from '@/store/settings/flags';

import {LandingLoyalty} from './LandingLoyalty';
import {strings} from './texts';

const LandingLoyaltyContainer = () => {
  const toast = useRef<ToastHandle>(null);
  const invitation = useInvitation(() => toast.current?.show(strings.CLIPBOARD_TOAST()));
  const loyaltyLevels = useSelector(loyaltyLevelWithBenefitsSelector);
  const canInvite = useFlag(shouldShowMemberGetMember);

  return (
    <View style={styles.screen}>
      <LandingLoyalty invitation={canInvite ? invitation : null} loyaltyLevels={loyaltyLevels} />
      <Toast ref={toast} />
    </View>
  );
};

export default LandingLoyaltyContainer;

const styles = StyleSheet.create({screen: {flex: 1}});
