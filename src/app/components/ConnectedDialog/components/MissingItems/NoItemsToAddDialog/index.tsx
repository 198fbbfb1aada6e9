import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import type {MissingItemsContent} from '@/store/dialog/catalogue/cart';

import type {DialogProps} from '../../../types';

import {strings} from './texts';

type Props = Pick<DialogProps<MissingItemsContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>;

const noItemsToAdd = {
  repeatOrder: {noItemsMsg: strings.REPEAT_ORDER_NO_ITEMS_MSG, accept: strings.UNDERSTOOD},
  notSoldNow: {noItemsMsg: strings.NOT_SOLD_NOW_NO_ITEMS_MSG, accept: strings.UNDERSTOOD},
  changeDelivery: {noItemsMsg: strings.CHANGE_DELIVERY_NO_ITEMS_MSG, accept: strings.ACCEPT},
  itemsUnavailable: {noItemsMsg: strings.ITEMS_UNAVAILABLE_NO_ITEMS_MSG, accept: strings.ACCEPT},
};

/** Says that the menu has none of the products. */
const NoItemsToAddDialog = ({visible, dialogContent, onCloseDialog}: Props) => {
  const {type, missingItems} = dialogContent;
  const {noItemsMsg, accept} = noItemsToAdd[type];
  // Their names say when they are sold.
  const names = type === 'notSoldNow' ? missingItems.map(({name}) => name) : [];

  const confirm = () => {
    dialogContent.onAccept();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={accept()}
      denyTitle={strings.DENY()}
      onAcceptDialog={confirm}
      onRejectDialog={dialogContent.onDeny}
      singleAction={type === 'repeatOrder' || type === 'notSoldNow'}
      title={strings.TITLE()}
      visible={visible}
    >
      <Text center xsBody>
        {[noItemsMsg(), ...names].join('\n')}
      </Text>
    </CustomDialog>
  );
};

export default NoItemsToAddDialog;
