import {useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {IconButton} from '@/app/components/IconButton';
import {InviteFriendsCard} from '@/app/components/InviteFriendsCard';
import {Text} from '@/app/components/Text';
import {Toast, type ToastHandle} from '@/app/components/Toast';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, spacingTokens} from '@/app/styles';
import {VERSION} from '@/config/device';

import {ProfileHeader, type ProfileHeaderProps} from './ProfileHeader';
import {ProfileSections, type ProfileSectionsProps} from './ProfileSections';
import {strings} from './texts';

interface Props extends ProfileHeaderProps, ProfileSectionsProps {
  showsInvitation: boolean;
  /** Names the running over-the-air update, if there is one. */
  updateLabel: string;
  onLogout: () => void;
}

export const ProfileView = ({sections, onItemPress, showsInvitation, updateLabel, onLogout, ...header}: Props) => {
  const toast = useRef<ToastHandle>(null);
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Card style={styles.card}>
          <ProfileHeader {...header} />
          <ProfileSections onItemPress={onItemPress} sections={sections} />
          <IconButton link onPress={onLogout} style={styles.logout} title={strings.LOGOUT()} />
        </Card>
        {showsInvitation && <InviteFriendsCard triggerToast={() => toast.current?.show(strings.CLIPBOARD_TOAST())} />}
        <Text xxsBody grey400 center>
          {`${strings.VERSION()} ${VERSION} ${updateLabel}`}
        </Text>
      </ScrollView>
      <Toast ref={toast} />
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.wildSand},
  content: {gap: SPACING_MD, padding: SPACING_SM, paddingBottom: SPACING_LG},
  card: {gap: SPACING_MD, padding: SPACING_MD, paddingBottom: SPACING_XS, borderRadius: 12},
  logout: {alignSelf: 'center', minHeight: MIN_TOUCH_SIZE, marginTop: -SPACING_XS},
});
