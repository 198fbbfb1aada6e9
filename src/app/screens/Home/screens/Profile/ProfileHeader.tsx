import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {fornoPointsEnabled} from '@/config/country';
import {IS_SMALL_WINDOW} from '@/config/device';
import {formatFornoPoints} from '@/utils/format';
import Avatar from '@drawings/ic_profile_colors.svg';

import {strings} from './texts';

const AVATAR_SIZE = 60;

export interface ProfileHeaderProps {
  name?: string;
  isLoggedUser: boolean;
  points: number;
  onPointsPress: () => void;
  onSettingsPress: () => void;
}

const getPointsTitle = (isLoggedUser: boolean, points: number) => {
  if (!isLoggedUser) return fornoPointsEnabled ? strings.START_REGISTER() : strings.REGISTER();
  return fornoPointsEnabled ? `${strings.YOU_GOT()} ${formatFornoPoints(points)}` : null;
};

/** The customer's name over their points, or over an invitation to sign up. */
export const ProfileHeader = ({name, isLoggedUser, points, onPointsPress, onSettingsPress}: ProfileHeaderProps) => {
  const pointsTitle = getPointsTitle(isLoggedUser, points);
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.avatar}>
          <Avatar size={AVATAR_SIZE} />
        </View>
        <View style={styles.identity}>
          <Text mHeading style={styles.name} textProps={{numberOfLines: 2, role: 'heading'}}>
            {name || strings.GUEST()}
          </Text>
          {isLoggedUser && (
            <IconButton link onPress={onSettingsPress} style={styles.settings} title={strings.SETTINGS()} />
          )}
        </View>
      </View>
      {pointsTitle !== null && (
        <IconButton
          contentStyle={styles.pointsTitle}
          onPress={onPointsPress}
          primary
          style={styles.points}
          textStyle={IS_SMALL_WINDOW && styles.smallText}
          title={pointsTitle}
        />
      )}
    </View>
  );
};

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  header: {gap: SPACING_MD},
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_MD},
  avatar: {borderRadius: AVATAR_SIZE / 2, overflow: 'hidden', backgroundColor: colors.basil50},
  identity: {flex: 1},
  name: {lineHeight: 28},
  settings: {alignSelf: 'flex-start'},
  points: {minHeight: 48},
  pointsTitle: {flexShrink: 1},
  smallText: {fontSize: 16},
});
