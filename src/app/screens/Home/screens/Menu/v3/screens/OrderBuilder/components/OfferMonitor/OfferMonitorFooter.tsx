import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {IS_SMALL_DEVICE, IS_SMALL_WINDOW} from '@/config/device';
import {strings as homeStrings} from '@/config/texts/home';
import {formatMoney} from '@/utils/format';

import {strings} from './texts';

export type MonitorButton = 'handleBuyNow' | 'handleAddToCart' | 'handleModify';

interface Props {
  /** Absent while the offer is being priced, and when that has failed. */
  total?: number;
  /** Asks for the price again, after a failure. */
  onRetry?: () => void;
  isModify?: boolean;
  /** The button whose cart request is running. */
  pending?: MonitorButton;
  disabled: boolean;
  onPress: (button: MonitorButton) => void;
}

export const OfferMonitorFooter = ({total, onRetry, isModify, pending, disabled, onPress}: Props) => {
  // The buttons appear where "Finalizar" was, so a double press there would send the offer to the cart unseen.
  const {guardProps} = useDoublePressGuard({onMount: true});

  const buttonProps = (button: MonitorButton) => ({
    disabled: disabled && pending !== button,
    loading: pending === button,
    onPress: () => onPress(button),
    style: styles.button,
    textStyle: !isModify && styles.halfTitle,
  });

  return (
    <View style={styles.panel}>
      <View style={styles.total}>
        <Text style={typography.orderBuilderFooterTitle}>{strings.TOTAL()}</Text>
        {onRetry && <TextLink onPress={onRetry} title={homeStrings.TRY_AGAIN()} />}
        {total !== undefined && <Text style={typography.orderBuilderFooterPrice}>{formatMoney(total)}</Text>}
        {!onRetry && total === undefined && (
          <ActivityIndicator aria-label={accessibleNames.loading} color={colors.basil500} />
        )}
      </View>
      <View {...guardProps} style={styles.buttons}>
        {isModify ? (
          <IconButton large primary title={strings.CONFIRM()} {...buttonProps('handleModify')} />
        ) : (
          <>
            <IconButton large secondary title={strings.BUY_NOW()} {...buttonProps('handleBuyNow')} />
            <IconButton large primary title={strings.ADD_TO_CART()} {...buttonProps('handleAddToCart')} />
          </>
        )}
      </View>
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  panel: {
    gap: SPACING_SM,
    paddingHorizontal: SPACING_MD,
    paddingTop: SPACING_SM,
    paddingBottom: IS_SMALL_DEVICE ? 10 : 25,
    backgroundColor: colors.white,
    shadowColor: colors.black,
    shadowOffset: {width: 0, height: -3},
    shadowOpacity: 0.1,
    shadowRadius: 3,
    elevation: 5,
  },
  total: {flexDirection: 'row', justifyContent: 'space-between'},
  buttons: {flexDirection: 'row', gap: SPACING_XS},
  button: {flex: 1, paddingHorizontal: 2},
  halfTitle: {fontSize: IS_SMALL_WINDOW ? 13 : 15},
});
