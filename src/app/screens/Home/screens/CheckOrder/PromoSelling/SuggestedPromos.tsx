import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {RoundCheckbox} from '@/app/components/RoundCheckbox';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, spacingTokens, typography} from '@/app/styles';
import type {SuggestedPromo} from '@/store/offer/types';
import {formatMoneyNoSpace} from '@/utils/format';
import Promo from '@drawings/ic_promo.svg';

interface Props {
  promotions: SuggestedPromo[];
  disabled: boolean;
  onApply: (promotion: SuggestedPromo) => Promise<unknown>;
}

const ROW_HEIGHT = 52;
// The half row shows that the list scrolls.
const VISIBLE_ROWS = 2.5;

export const SuggestedPromos = ({promotions, disabled, onApply}: Props) => {
  const [collapsed, setCollapsed] = useState(false);
  const [applying, setApplying] = useState<SuggestedPromo>();

  const apply = (promotion: SuggestedPromo) => {
    setApplying(promotion);
    void onApply(promotion).finally(() => setApplying(undefined));
  };

  return (
    <View style={styles.block}>
      <Touchable aria-expanded={!collapsed} onPress={() => setCollapsed(!collapsed)} style={styles.header}>
        <Text style={[typography.greenTextNoLinkFont, styles.fill]}>{strings.SUGGESTION_MESSAGE()}</Text>
        <View style={[styles.triangle, !collapsed && styles.up]} />
      </Touchable>
      {!collapsed && (
        <ScrollView alwaysBounceVertical={false} nestedScrollEnabled style={styles.list}>
          {promotions.map((promotion, index) => {
            const title = strings.SUGGESTED_PROMO(promotion.name ?? '');
            const saving = strings.SAVES_QUANTITY(formatMoneyNoSpace(promotion.saving ?? 0));
            return (
              <View key={index} style={styles.row}>
                <View style={styles.badge}>
                  <Promo size={20} />
                </View>
                <View style={styles.fill}>
                  <Text xsBodyBold>{title}</Text>
                  <Text style={typography.storeDispatch}>{saving}</Text>
                </View>
                <RoundCheckbox
                  accessibilityLabel={`${title}. ${saving}`}
                  disabled={disabled}
                  loading={disabled && promotion !== applying}
                  selected={promotion === applying}
                  onPress={() => apply(promotion)}
                />
              </View>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  block: {borderBottomWidth: 1, borderColor: colors.grey50},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: SPACING_MD,
    backgroundColor: colors.success100,
  },
  fill: {flex: 1},
  triangle: {
    marginRight: 6,
    borderTopWidth: 7,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopColor: colors.basil500,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  up: {transform: [{rotate: '180deg'}]},
  list: {flexGrow: 0, maxHeight: ROW_HEIGHT * VISIBLE_ROWS},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    minHeight: ROW_HEIGHT,
    paddingLeft: SPACING_MD,
    paddingRight: SPACING_XS,
  },
  badge: {padding: 6, borderRadius: 16, backgroundColor: colors.dough500},
});
