import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import GiftCard from '@drawings/gift-card.svg';

import {strings} from '../../texts';

interface Props {
  /** It only keeps its place free. */
  isHidden?: boolean;
  goToGiftCard: () => void;
}

/** The whole box is the button; the pill inside only looks like one, since buttons can't nest for a screen reader. */
export const GiftCardBanner = ({isHidden, goToGiftCard}: Props) => (
  <Touchable
    aria-hidden={isHidden}
    disabled={isHidden}
    style={[styles.box, isHidden && styles.hidden]}
    onPress={goToGiftCard}
  >
    <View style={styles.texts}>
      <Text xxsBody sauce500>
        {strings.GIFT_CARD_BANNER_SUBTITLE()}
      </Text>
      <Text sLabel sauce500>
        {strings.GIFT_CARD_BANNER_TITLE()}
      </Text>
      <View style={styles.pill}>
        <Text xsLabel white>
          {strings.GO_TO_GIFT_CARD()}
        </Text>
      </View>
    </View>
    <GiftCard height={55} style={styles.card} width={90} />
  </Touchable>
);

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    marginHorizontal: SPACING_MD,
    padding: SPACING_MD,
    borderRadius: 8,
    backgroundColor: colors.dough500,
  },
  hidden: {opacity: 0},
  texts: {flex: 1, alignItems: 'flex-start'},
  pill: {
    marginTop: SPACING_XS,
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_MD,
    borderRadius: 16,
    backgroundColor: colors.sauce500,
  },
  card: {transform: [{rotate: '-6deg'}]},
});
