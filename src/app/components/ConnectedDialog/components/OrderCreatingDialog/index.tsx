import {useEffect, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {IS_SMALL_DEVICE} from '@/config/device';
import {getItems, isDigitalDispatchSelector} from '@/store/cart/selectors';
import {totalPriceSelector} from '@/store/checkout/selectors';
import type {CreatingOrderContent} from '@/store/dialog/catalogue/orders';
import {timers} from '@/store/order/timers';
import {formatMoney} from '@/utils/format';
import PizzaInBox from '@drawings/img_success_pizzaInBox.svg';

import type {DialogProps} from '../../types';
import {DialogLines} from '../DialogLines';

import {CrustClock} from './CrustClock';
import {Destination} from './Destination';
import {strings} from './texts';

const IMAGE_SIZE = IS_SMALL_DEVICE ? 56 : 80;
const CLOCK_SIZE = 40;
const MAX_SHARE_OF_WINDOW = 0.7;

/** Goes by the clock, since the dialog may show late: its code has to load, and another dialog can come between. */
const useHasPassed = (deadline: number) => {
  const [hasPassed, setPassed] = useState(() => Date.now() >= deadline);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), Math.max(0, deadline - Date.now()));
    return () => clearTimeout(timer);
  }, [deadline]);
  return hasPassed;
};

/** Summarises the order that is about to be placed, and offers to undo it for the first seconds. */
const OrderCreatingDialog = ({
  visible,
  dialogContent,
  onCloseDialog,
}: Pick<DialogProps<CreatingOrderContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  const {height} = useWindowDimensions();
  const lines = useSelector(getItems);
  const isDigital = useSelector(isDigitalDispatchSelector);
  const total = useSelector(totalPriceSelector);
  const isSent = useSelector(state => state.order.orderTimeoutRef === null);
  const isFinal = useHasPassed(dialogContent.undoDeadline) || isSent;

  return (
    <CustomDialog
      acceptButtonStyles={styles.undo}
      acceptTitle={strings.CANCEL_ORDER()}
      accessibilityLabel={strings.GENERATING_ORDER()}
      childrenStyle={styles.content}
      footer={
        <View style={styles.total}>
          <Text center xsBodyBold>
            {strings.TOTAL(formatMoney(total))}
          </Text>
        </View>
      }
      loading={isFinal}
      onAcceptDialog={onCloseDialog}
      singleAction
      style={{maxHeight: height * MAX_SHARE_OF_WINDOW}}
      visible={visible}
    >
      <PizzaInBox size={IMAGE_SIZE} />
      <View style={styles.clock}>
        <CrustClock deadline={dialogContent.undoDeadline} duration={timers.disableButton} size={CLOCK_SIZE} />
      </View>
      <Text center mHeading textProps={{role: 'heading'}}>
        {strings.GENERATING_ORDER()}
      </Text>
      {isDigital ? (
        <Text center xsBodyBold>
          {strings.DIGITAL_ORDER()}
        </Text>
      ) : (
        <Destination />
      )}
      <DialogLines isShort lines={lines} maxHeight={IS_SMALL_DEVICE ? 100 : 150} />
    </CustomDialog>
  );
};

export default OrderCreatingDialog;

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  content: {gap: SPACING_XS, paddingTop: SPACING_MD, paddingBottom: SPACING_XS},
  clock: {position: 'absolute', top: 20, right: SPACING_MD},
  total: {
    // Undoes the footer's padding: the band reaches the card's edges.
    marginHorizontal: -SPACING_MD,
    marginTop: -SPACING_XS,
    marginBottom: -SPACING_MD,
    paddingVertical: SPACING_XS,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.grey50,
  },
  undo: {backgroundColor: colors.error700, borderColor: colors.error700},
});
