import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {CustomText} from '@/app/components/CustomText';
import {colors, fontMaker, moderateScale} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import type {PaymentErrorContent} from '@/store/dialog/catalogue/cards';
import nav from '@/store/nav/actions';

import type {DialogProps} from '../../types';

import {getExternalErrorMessages} from './messages';
import {strings} from './texts';

const ICON_SIZE = moderateScale(80);

/** Says why the gateway refused the card, and leads back to the checkout. */
const PaymentErrorDialog = ({
  visible,
  dialogContent: {responseError},
  onCloseDialog,
}: Pick<DialogProps<PaymentErrorContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  const dispatch = useDispatch();
  const {title, description, icon: Icon} = getExternalErrorMessages(responseError);

  const retry = () => {
    onCloseDialog();
    dispatch(nav.navigate('Cart'));
  };

  return (
    <CustomDialog
      acceptTitle={strings.RETRY_BUTTON()}
      accessibilityLabel={title}
      onAcceptDialog={retry}
      singleAction
      visible={visible}
    >
      <Icon size={ICON_SIZE} />
      <CustomText center style={styles.title} textProps={{role: 'heading'}}>
        {title}
      </CustomText>
      <CustomText center style={styles.description}>
        {description}
      </CustomText>
    </CustomDialog>
  );
};

const styles = StyleSheet.create({
  title: fontMaker({size: 19, color: colors.googleRed}),
  description: fontMaker({size: 15, color: colors.emperor}),
});

export default PaymentErrorDialog;
