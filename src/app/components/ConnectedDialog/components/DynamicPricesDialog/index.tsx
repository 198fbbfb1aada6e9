/*
 * Offers a promotion with its picture, price and saving, and applies it when accepted. `accept`
 * first passes the alcohol gate, then calls `onAccept` and records the acceptance in local state.
 * From there the store takes over: an effect watches `cart.pricesLoading` and closes the dialog
 * when pricing has ended. Declining closes it without touching the cart from here.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, Text as InlineText, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {IS_SMALL_DEVICE} from '@/config/device';
import type {DynamicPricesContent} from '@/store/dialog/catalogue/orders';
import {formatMoney, keepTogether} from '@/utils/format';
import ComboDetected from '@drawings/combo_detected.svg';
import ComboMissingItem from '@drawings/combo_missing_item.svg';
import Coupon from '@drawings/ic_coupon.svg';
import Promo from '@drawings/ic_promo.svg';
import SpecialPrice from '@drawings/special_price.svg';

import type {DialogProps} from '../../types';

import {strings} from './texts';

/**
 * The keys are the names that `dialogContent.image` may carry. A new name needs an entry here,
 * since rendering an undefined component throws; the same holds for `icons`.
 */
const images = {combo_detected: ComboDetected, combo_missing_item: ComboMissingItem, special_price: SpecialPrice};
const icons = {ic_promo: Promo, ic_coupon: Coupon};

const IMAGE_HEIGHT = IS_SMALL_DEVICE ? 72 : 112;
const ICON_SIZE = 28;
/**
 * A longer message is cut off after this many lines, so that the card fits on small screens.
 */
const MESSAGE_LINES = IS_SMALL_DEVICE ? 4 : 8;

/** Proposes a better price. Once accepted, it stays open until the cart has been priced again. */
const DynamicPricesDialog = ({visible, dialogContent, onCloseDialog}: DialogProps<DynamicPricesContent>) => {
  // The default covers a missing `savedCash`. A `price` of 0 hides the whole price row, the saving
  // included, even when `showPriceSaved` is true.
  const {titleBeggining, titleMiddle, titleEnd, message, showPriceSaved, price, savedCash = 0} = dialogContent;
  const Image = images[dialogContent.image];
  const Icon = icons[dialogContent.icon];
  const dispatch = useDispatch();
  const loading = useSelector(({cart}) => cart.pricesLoading);
  // Tells a pricing run that follows the acceptance from one that was already under way when the
  // dialog opened; the latter must not close it.
  const [accepted, setAccepted] = useState(false);

  // Lets the effect call the latest `onCloseDialog` without listing it as a dependency, so a new
  // function from the parent does not run the effect again.
  const close = useEffectEvent(onCloseDialog);
  // Closes on the first render where the offer is accepted and no pricing is running. For example,
  // accepted with loading true waits, and the change of loading to false closes.
  useEffect(() => {
    if (accepted && !loading) close();
  }, [accepted, loading]);

  // A refusal by the gate closes the dialog before `onAccept` is reached, so the offer is not
  // applied.
  const accept = () => {
    // The dialog would cover the age check. The checkout proposes the same again when that closes.
    if (!dispatch(passAlcoholGate(dialogContent))) return onCloseDialog();
    // Must come before `setAccepted`: the effect closes at once if `pricesLoading` is not yet true
    // when it sees the acceptance, so `onAccept` has to start the pricing without delay.
    dialogContent.onAccept();
    setAccepted(true);
  };

  return (
    <CustomDialog
      acceptTitle={strings.ADD_TO_CART()}
      accessibilityLabel={[titleBeggining, titleMiddle, titleEnd].join('')}
      childrenStyle={styles.content}
      closeOnCardPress={false}
      closeOnOverlayPress
      denyTitle={strings.CLOSE()}
      loading={loading}
      onAcceptDialog={accept}
      onRequestClose={onCloseDialog}
      visible={visible}
    >
      <View style={styles.band}>
        <Image height={IMAGE_HEIGHT} width="100%" />
      </View>
      <View style={styles.body}>
        <View style={styles.icon}>
          <Icon size={ICON_SIZE} />
        </View>
        <Text mHeading style={styles.title} textProps={{role: 'heading'}}>
          {titleBeggining}
          <InlineText style={styles.red}>{titleMiddle}</InlineText>
          {titleEnd}
        </Text>
        {!!message && (
          <Text style={typography.primaryTextAndInputFont} textProps={{numberOfLines: MESSAGE_LINES}}>
            {message}
          </Text>
        )}
        {showPriceSaved && price !== 0 && (
          <Text mHeading>
            {keepTogether(formatMoney(price))}
            <InlineText style={styles.saving}>{strings.SAVE(keepTogether(formatMoney(savedCash)))}</InlineText>
          </Text>
        )}
        <Text style={typography.dividerSmallFont}>{strings.NO_COUPONS()}</Text>
      </View>
    </CustomDialog>
  );
};

export default DynamicPricesDialog;

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

/**
 * The padding of the card is removed so that the coloured band reaches its edges; `body` puts the
 * side padding back for the text.
 */
const styles = StyleSheet.create({
  content: {alignItems: 'stretch', padding: 0, paddingTop: 0},
  band: {paddingVertical: SPACING_SM, backgroundColor: colors.basil100},
  body: {gap: SPACING_XS, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_XS},
  icon: {alignSelf: 'flex-start', paddingBottom: 4, borderBottomWidth: 2, borderColor: colors.crimson},
  title: {fontSize: 25, lineHeight: 28},
  red: {color: colors.crimson},
  saving: {fontSize: 18, color: colors.crimson},
});
