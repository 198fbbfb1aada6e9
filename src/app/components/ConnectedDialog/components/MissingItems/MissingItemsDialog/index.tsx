import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {CustomText} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import type {MissingItemsContent} from '@/store/dialog/catalogue/cart';

import type {DialogProps} from '../../../types';

import {strings} from './texts';

type Props = Pick<DialogProps<MissingItemsContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>;

const missingItems = {
  repeatOrder: {
    warningMsg: strings.REPEAT_ORDER_WARNING_MSG,
    confirmationMsg: strings.REPEAT_ORDER_CONFIRMATION_MSG,
    accept: strings.REPEAT_ORDER_ACCEPT,
  },
  notSoldNow: {
    warningMsg: strings.NOT_SOLD_NOW_WARNING_MSG,
    confirmationMsg: strings.REPEAT_ORDER_CONFIRMATION_MSG,
    accept: strings.REPEAT_ORDER_ACCEPT,
  },
  changeDelivery: {
    warningMsg: strings.CHANGE_DELIVERY_WARNING_MSG,
    confirmationMsg: strings.CHANGE_DELIVERY_CONFIRMATION_MSG,
    accept: strings.CHANGE_DELIVERY_ACCEPT,
  },
  itemsUnavailable: {
    warningMsg: strings.ITEMS_UNAVAILABLE_WARNING_MSG,
    confirmationMsg: strings.ITEMS_UNAVAILABLE_CONFIRMATION_MSG,
    accept: strings.ITEMS_UNAVAILABLE_ACCEPT,
  },
};

/** Lists the products that going ahead takes out of the cart. The prominent button is the one that cancels. */
const MissingItemsDialog = ({visible, dialogContent, onCloseDialog}: Props) => {
  const {warningMsg, confirmationMsg, accept} = missingItems[dialogContent.type];

  const confirm = () => {
    dialogContent.onAccept();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={strings.DENY()}
      denyTitle={accept()}
      onAcceptDialog={dialogContent.onDeny}
      onRejectDialog={confirm}
      title={strings.TITLE()}
      visible={visible}
    >
      <Text center xsBody>
        {warningMsg()}
      </Text>
      <View style={styles.list}>
        {dialogContent.missingItems.map(({name}, index) => (
          <CustomText important13 key={index} style={styles.name}>
            {`• ${name ?? ''}`}
          </CustomText>
        ))}
      </View>
      <Text center xsBody>
        {confirmationMsg()}
      </Text>
    </CustomDialog>
  );
};

export default MissingItemsDialog;

const styles = StyleSheet.create({
  list: {maxWidth: '100%', gap: 4},
  name: {color: colors.error700},
});
