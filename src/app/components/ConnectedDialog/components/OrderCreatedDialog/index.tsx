import {CustomDialog} from '@/app/components/CustomDialog';
import {CustomText} from '@/app/components/CustomText';
import {useSelector} from '@/app/useSelector';
import {fornoPointsEnabled} from '@/config/country';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import type {OrderCreatedContent} from '@/store/dialog/catalogue/orders';
import {formatFornoPoints} from '@/utils/format';
import PizzaInBox from '@drawings/success.svg';

import type {DialogProps} from '../../types';

import {strings} from './texts';

const IMAGE_SIZE = 144;

/** Confirms an order, with the points it earns and a button to track it. */
export const OrderCreatedDialog = ({
  visible,
  dialogContent: {isOnline, points = 0, onAccept},
  onCloseDialog,
}: Pick<DialogProps<OrderCreatedContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  const isLogged = useSelector(isLoggedUserSelector);

  const accept = () => {
    onAccept?.();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={isOnline ? strings.CONFIRM() : strings.GO_TO_ORDER()}
      accessibilityLabel={strings.SUCCESSFUL_ORDER()}
      onAcceptDialog={accept}
      singleAction
      visible={visible}
    >
      <PizzaInBox size={IMAGE_SIZE} />
      <CustomText center textProps={{role: 'heading'}} title>
        {strings.SUCCESSFUL_ORDER()}
      </CustomText>
      <CustomText center>{strings.ENJOY_YOUR_ORDER()}</CustomText>
      {points > 0 && fornoPointsEnabled && isLogged && (
        <CustomText center greenNoLink>
          {`${strings.YOU_GOT()} ${formatFornoPoints(points)}`}
        </CustomText>
      )}
    </CustomDialog>
  );
};
