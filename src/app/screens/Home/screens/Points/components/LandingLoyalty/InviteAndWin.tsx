import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {ShareButtons} from '@/app/components/InviteFriendsCard/ShareButtons';
import {SHARING_OPTIONS} from '@/app/components/InviteFriendsCard/ShareButtons/appInfo';
import {getUsedTimesText} from '@/app/components/InviteFriendsCard/getUsedTimesText';
import type {Invitation} from '@/app/components/InviteFriendsCard/useInvitation';
import {Text} from '@/app/components/Text';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, spacingTokens} from '@/app/styles';
import Gifts from '@drawings/gifts.svg';

import {SectionTitle} from './SectionTitle';
import {strings} from './texts';

const GIFTS_SIZE = 96;

/** The member's invitation code, with what both sides get for it. */
export const InviteAndWin = ({
  invitationCode,
  name = '',
  usedCode,
  discount = 0,
  pointsPerShare,
  loading,
  onCopy,
  onShareFailure,
}: Invitation) => {
  const messageWith = (code: string) => strings.SHARE_MESSAGE(name, discount, code);
  const copy = () => onCopy(invitationCode);

  return (
    <View style={styles.card}>
      <Gifts size={GIFTS_SIZE} style={styles.gifts} />
      <SectionTitle title={strings.INVITE_AND_WIN()} />
      {discount > 0 && (
        <Text center xsBody>
          {strings.SHARE_CODE(discount)}{' '}
          <Text xsBodyBold basil500>
            {strings.FORNO_POINTS_TO_WIN(pointsPerShare)}
          </Text>
        </Text>
      )}
      <Text center xsBodyBold>
        <Icon color={colors.orangePeel} name="star" size={16} /> {strings.YOUR_FORNO_CODE()}
      </Text>
      <View style={styles.row}>
        <View style={styles.codeBox}>
          <Text center sBodyBold basil500 textProps={{selectable: true}}>
            {invitationCode}
          </Text>
        </View>
        <IconButton primary onPress={copy} style={styles.copy} title={strings.COPY_CODE()} />
      </View>
      {!loading && discount > 0 && (
        <>
          <Text center xsBody>
            {strings.SEND_YOUR_CODE()}
          </Text>
          <ShareButtons
            code={invitationCode}
            exclude={SHARING_OPTIONS.EMAIL}
            message={messageWith(invitationCode)}
            onShareFailure={onShareFailure}
            onSharePress={copy}
            title={strings.SHARE_TITLE()}
            useIconNames
            // WhatsApp shows text between asterisks in bold.
            whatsappMessage={messageWith(`*${invitationCode}*`)}
          />
        </>
      )}
      <Text center xxsBody grey400>
        {getUsedTimesText(strings, usedCode)}
      </Text>
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    gap: SPACING_MD,
    marginTop: GIFTS_SIZE / 2,
    padding: SPACING_MD,
    borderRadius: 16,
    backgroundColor: colors.basil50,
  },
  gifts: {alignSelf: 'center', marginTop: -GIFTS_SIZE / 2 - SPACING_MD, marginBottom: -SPACING_XS},
  row: {flexDirection: 'row', gap: SPACING_XS},
  codeBox: {
    flex: 1,
    justifyContent: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: SPACING_SM,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.basil500,
    backgroundColor: colors.white,
  },
  copy: {minHeight: MIN_TOUCH_SIZE},
});
