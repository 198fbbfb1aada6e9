import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors, spacingTokens, typography} from '@/app/styles';
import type {Person} from '@/store/cart/types';

import {strings} from './texts';

interface Props {
  receiver: Person;
  /** Leaves out the note that a gift card is delivered digitally. */
  hideDispatchDescription?: boolean;
}

/** Who a gift card is for. */
export const GiftCardDescription = ({receiver: {name, email}, hideDispatchDescription}: Props) => (
  <View>
    <CustomText secondary doveGray>
      <CustomText secondary doveGray style={styles.bold}>
        {strings.FOR()}
      </CustomText>
      {`: ${name} (${email})`}
    </CustomText>
    {!hideDispatchDescription && (
      <View style={styles.note}>
        <CustomText style={styles.noteText}>
          <CustomText bold style={styles.noteText}>
            {strings.DIGITAL_DELIVERY()}
          </CustomText>
          {strings.IN_MINUTES()}
        </CustomText>
      </View>
    )}
  </View>
);

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  bold: {fontFamily: typography.bold.fontFamily},
  note: {
    marginTop: SPACING_XS,
    padding: SPACING_XS,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.giftcardOrange,
  },
  noteText: {fontSize: 13, lineHeight: 18},
});
