import {ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';
import {IS_SMALL_WINDOW} from '@/config/device';
import Share from '@drawings/share.svg';

import {Card} from '../Card';
import {Icon} from '../Icon';
import {Separator} from '../Separator';
import {Text} from '../Text';
import {Touchable} from '../Touchable';
import {MIN_TOUCH_SIZE} from '../Touchable/types';
import {accessibleNames} from '../accessibleNames';

import {ShareButtons} from './ShareButtons';
import {getUsedTimesText} from './getUsedTimesText';
import {strings} from './texts';
import type {Invitation} from './useInvitation';

const IMAGE_SIZE = IS_SMALL_WINDOW ? 72 : 96;
const COPY_ICON_SIZE = 18;

interface Props extends Invitation {
  headingStyle?: StyleProp<ViewStyle>;
  customStyles?: StyleProp<ViewStyle>;
}

export const InviteFriendsCardView = ({
  invitationCode,
  name = '',
  usedCode,
  discount = 0,
  pointsPerShare,
  loading,
  onCopy,
  onShareFailure,
  headingStyle,
  customStyles,
}: Props) => {
  const messageWith = (code: string) => strings.SHARE_MESSAGE(name, discount, code);
  const copy = () => onCopy(discount ? messageWith(invitationCode) : invitationCode);
  const hasOffer = !loading && discount > 0;

  return (
    <Card style={[styles.card, customStyles]}>
      <Separator style={headingStyle} text={strings.TITLE()} />
      <View style={styles.ticket}>
        <Share size={IMAGE_SIZE} />
        <View style={styles.beside}>
          <Text
            sHeading={IS_SMALL_WINDOW}
            mHeading={!IS_SMALL_WINDOW}
            basil500
            center
            style={styles.subtitle}
            textProps={{role: 'heading'}}
          >
            {strings.SUBTITLE()}
          </Text>
          <Touchable
            accessibilityLabel={`${accessibleNames.copy} ${invitationCode}`}
            onPress={copy}
            style={styles.codeBox}
          >
            <Text sBodyBold basil500 center style={styles.code}>
              {invitationCode}
            </Text>
            <Icon color={colors.basil500} name="copy-outline" size={COPY_ICON_SIZE} />
          </Touchable>
        </View>
      </View>
      {loading && <ActivityIndicator aria-label={accessibleNames.loading} color={colors.basil500} />}
      {hasOffer && (
        <Text xsBody center style={styles.message}>
          {strings.MESSAGE(discount, pointsPerShare)}
        </Text>
      )}
      <View>
        <Text xxsBody grey400 center>
          {getUsedTimesText(strings, usedCode)}
        </Text>
        <Text xxsBodyBold grey400 center>
          {strings.NOT_APPLICABLE()}
        </Text>
      </View>
      {hasOffer && (
        <ShareButtons
          code={invitationCode}
          message={messageWith(invitationCode)}
          onShareFailure={onShareFailure}
          onSharePress={copy}
          title={strings.SHARE_TITLE()}
          // WhatsApp shows text between asterisks in bold.
          whatsappMessage={messageWith(`*${invitationCode}*`)}
        />
      )}
    </Card>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {gap: SPACING_MD, padding: SPACING_MD, borderRadius: 12},
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    padding: IS_SMALL_WINDOW ? SPACING_SM : SPACING_MD,
    borderRadius: 12,
    backgroundColor: colors.dough300,
  },
  beside: {flex: 1, gap: SPACING_XS},
  subtitle: {lineHeight: IS_SMALL_WINDOW ? 22 : 26},
  codeBox: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_XS,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: SPACING_XS,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: colors.basil500,
    backgroundColor: colors.white,
  },
  code: {flexShrink: 1, letterSpacing: 1},
  message: {fontSize: 15, lineHeight: 22},
});
