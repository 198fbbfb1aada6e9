import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import Check from '@drawings/ic_check_enable.svg';

import {strings} from '../texts';

/** Takes the place of the progress for an order of only gift cards. */
export const GiftCardSentNotice = () => (
  <View style={styles.panel}>
    <Check size={32} />
    <Text center sBodyBold textProps={{role: 'heading'}}>
      {strings.GIFT_CARD_SENT()}
    </Text>
    <Text center xsBody grey400>
      {strings.GIFT_CARD_SENT_MESSAGE()}
    </Text>
  </View>
);

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: SPACING_XS,
    margin: SPACING_MD,
    padding: SPACING_MD,
    borderRadius: 8,
    backgroundColor: colors.wildSand,
  },
});
