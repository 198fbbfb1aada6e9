import {StyleSheet, useWindowDimensions} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {IS_NARROW, IS_SMALL_DEVICE} from '@/config/device';
import {strings as home} from '@/config/texts/home';
import cart from '@/store/cart/actions';
import type {BlockedItemsContent} from '@/store/dialog/catalogue/cart';
import Close from '@drawings/close.svg';

import type {DialogProps} from '../../types';
import {DialogLines} from '../DialogLines';

import {strings} from './texts';

const CLOSE_ICON_SIZE = 25;
const MAX_SHARE_OF_WINDOW = 0.7;

const singular = {
  title: strings.TITLE_SINGULAR,
  description: strings.DESCRIPTION_SINGULAR,
  remove: strings.REMOVE_PRODUCT,
};
const plural = {title: strings.TITLE_PLURAL, description: strings.DESCRIPTION_PLURAL, remove: strings.REMOVE_PRODUCTS};

/** Lists the lines that stopped being available during the purchase, and offers to remove them. */
const BlockedItemsDialog = ({visible, dialogContent, onCloseDialog}: DialogProps<BlockedItemsContent>) => {
  const dispatch = useDispatch();
  const {height} = useWindowDimensions();
  const {missingItems, cartItems} = dialogContent;
  const {title, description, remove} = missingItems.length > 1 ? plural : singular;

  const removeBlocked = () => {
    void dispatch(cart.replaceCartItems(cartItems));
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptButtonStyles={styles.remove}
      acceptTitle={remove()}
      accessibilityLabel={title()}
      childrenStyle={styles.content}
      onAcceptDialog={removeBlocked}
      singleAction
      style={{maxHeight: height * MAX_SHARE_OF_WINDOW}}
      visible={visible}
    >
      <Touchable accessibilityLabel={home.CLOSE()} onPress={onCloseDialog} style={styles.close}>
        <Close color={colors.grey200} size={CLOSE_ICON_SIZE} />
      </Touchable>
      <Text center sHeading={IS_NARROW} mHeading={!IS_NARROW} style={styles.title} textProps={{role: 'heading'}}>
        {title()}
      </Text>
      <Text center xxsBody={IS_NARROW} xsBody={!IS_NARROW}>
        {description()}
      </Text>
      <DialogLines lines={missingItems} maxHeight={IS_SMALL_DEVICE ? 200 : 300} />
    </CustomDialog>
  );
};

export default BlockedItemsDialog;

const styles = StyleSheet.create({
  content: {paddingBottom: 0},
  close: {position: 'absolute', top: 10, right: 10, zIndex: 1},
  title: {marginHorizontal: spacingTokens.SPACING_LG},
  remove: {backgroundColor: colors.error700, borderColor: colors.error700},
});
