/*
 * Shows the order summary with a single pay button, and turns into a progress view while the order
 * is being placed. Nearly everything it shows comes from the store, so the children, the total and
 * the button need no shared local state. `cart.loadingOrder` swaps the pay button for `Progress`
 * and locks the payment and tip controls; `isSent(order.attempt)` then takes away the ways to
 * cancel. The callbacks in `dialogContent` do the real work, and the result of `onRejectDialog`
 * decides whether the cross may close the dialog.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {ConsentText, type ConsentWording} from '@/app/components/ConsentText';
import {CustomDialog} from '@/app/components/CustomDialog';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {TipDropdown} from '@/app/components/tips/TipDropdown';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {useSelector} from '@/app/useSelector';
import {IS_NARROW} from '@/config/device';
import {shouldUsePinnedDeliverySelector, shouldUseTipSelector, totalPriceSelector} from '@/store/checkout/selectors';
import type {BuyWithOneClickContent} from '@/store/dialog/catalogue/orders';
import nav from '@/store/nav/actions';
import {isSent} from '@/store/order/attempt';
import {formatMoney} from '@/utils/format';

import {preloadOrderDialogs} from '../../orderDialogs';
import type {DialogProps} from '../../types';
import {DialogCloseButton} from '../DialogCloseButton';

import {DeliveryCharge, DeliveryDetails} from './Delivery';
import {PaymentChooser} from './PaymentChooser';
import {BUTTON_HEIGHT, Progress} from './Progress';
import {strings} from './texts';

/**
 * `ConsentText` receives the functions themselves, not their results, which is why none of them is
 * called here, unlike the other uses of `strings` below.
 */
const CONSENT: ConsentWording = {
  start: strings.ACCEPT_THE_POLICY,
  privacyPolicy: strings.PRIVACY_POLICY,
  middle: strings.READ_AND_ACCEPTED,
  termsOfSale: strings.GENERAL_CONDITIONS,
};

/** Sums up the order and places it with one press, in place of the checkout and the order-creating dialog. */
const BuyWithOneClickDialog = ({visible, dialogContent, onCloseDialog}: DialogProps<BuyWithOneClickContent>) => {
  const {acceptText, leftIconName, onAcceptDialog, onRejectDialog, updatePaymentMethod} = dialogContent;
  const dispatch = useDispatch();
  // Visitors without an account, or with an account that has no name, still give `SUBTITLE` a
  // string to fill in.
  const name = useSelector(({auth}) => auth.currentUser?.name ?? '');
  const total = useSelector(totalPriceSelector);
  const shouldUseTip = useSelector(shouldUseTipSelector);
  const shouldUsePinnedDelivery = useSelector(shouldUsePinnedDeliverySelector);
  // Blocks the pay button while prices are being worked out, so that nobody confirms a total that
  // is about to change.
  const pricesLoading = useSelector(({cart}) => cart.pricesLoading);
  // While this is true, `Progress` stands where the pay button was, so a second order cannot be
  // started from here. When it turns false with the dialog still open, the button returns and the
  // order can be tried again.
  const isProcessing = useSelector(({cart}) => cart.loadingOrder);
  // From this point the cross disappears and `Progress` gets `canCancel` false. It is separate
  // from `isProcessing`: an order can be loading and still be cancellable.
  const isFinal = useSelector(({order}) => isSent(order.attempt));
  // The pay button appears near the button that opened the dialog, and near the link that cancels.
  const {guard, guardProps} = useDoublePressGuard({onMount: true});

  // The empty list makes this run once, after the first render, and not again on each change in
  // the store.
  useEffect(preloadOrderDialogs, []);

  // Cancels and leaves the dialog open. `guard` goes first because the pay button can take the
  // place of the cancel link as soon as `onRejectDialog` stops the processing, and a quick second
  // press would land on it.
  const cancel = () => {
    guard();
    onRejectDialog();
  };

  // Closes on a truthy result from `onRejectDialog`; on a falsy one the dialog stays as it is. The
  // cross and `Progress` share it.
  const cancelAndClose = () => {
    if (onRejectDialog()) onCloseDialog();
  };

  // Leaves through `onCloseDialog` alone and does not call `onRejectDialog` here. The dialog is
  // closed before the navigation is dispatched.
  const goToTermsAndConditions = () => {
    onCloseDialog();
    dispatch(nav.navigate('TermsAndConditions'));
  };

  return (
    <CustomDialog
      acceptButton={false}
      accessibilityLabel={strings.TITLE()}
      childrenStyle={styles.content}
      onAcceptDialog={onAcceptDialog}
      visible={visible}
    >
      {!isFinal && <DialogCloseButton onPress={cancelAndClose} />}
      <Text sHeading={IS_NARROW} mHeading={!IS_NARROW} style={styles.title} textProps={{role: 'heading'}}>
        {strings.TITLE()}
      </Text>
      <Text xxsBody>{strings.SUBTITLE(name)}</Text>
      <DeliveryDetails />
      <View>
        <Text xsBodyBold style={styles.payment}>
          {strings.PAYMENT()}
        </Text>
        <PaymentChooser disabled={isProcessing} updatePaymentMethod={updatePaymentMethod} />
        {shouldUseTip && <TipDropdown disabled={isProcessing} />}
        {shouldUsePinnedDelivery && <DeliveryCharge />}
      </View>
      {isProcessing ? (
        <Progress canCancel={!isFinal} onCancel={cancel} onCancelAndClose={cancelAndClose} />
      ) : (
        <View {...guardProps}>
          <IconButton
            large
            pepperoncini
            contentStyle={styles.payTitle}
            disabled={pricesLoading}
            leftIconName={leftIconName}
            onPress={() => onAcceptDialog()}
            rightContent={formatMoney(total)}
            style={styles.pay}
            textStyle={IS_NARROW && styles.smallPayText}
            title={acceptText}
          />
        </View>
      )}
      <ConsentText goToTermsAndConditions={goToTermsAndConditions} wording={CONSENT} />
    </CustomDialog>
  );
};

export default BuyWithOneClickDialog;

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

/**
 * `BUTTON_HEIGHT` comes from `Progress`, so that the two views that replace each other can agree
 * on a height.
 */
const styles = StyleSheet.create({
  content: {alignItems: 'stretch', gap: SPACING_XS, paddingTop: SPACING_MD},
  title: {marginRight: SPACING_LG},
  payment: {marginBottom: SPACING_XS},
  pay: {minHeight: BUTTON_HEIGHT, paddingVertical: SPACING_XS, paddingHorizontal: SPACING_SM},
  smallPayText: {fontSize: 14},
  payTitle: {flex: 1},
});
