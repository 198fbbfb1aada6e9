import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {IS_SMALL_DEVICE} from '@/config/device';
import {upsellingModalSelector} from '@/store/cart/selectors';

import type {DialogProps} from '../../types';

import {UpsellingItem, UpsellingItemSkeleton} from './UpsellingItem';
import {strings} from './texts';

/** Suggests products to add with one press. */
const UpsellingModal = ({visible, onCloseDialog}: DialogProps<undefined>) => {
  const {suggestions} = useSelector(upsellingModalSelector);

  return (
    <CustomDialog
      acceptButton={false}
      accessibilityLabel={strings.SOMETHING_MISSING()}
      childrenStyle={styles.list}
      closeOnOverlayPress
      footer={
        <Touchable onPress={onCloseDialog} style={styles.decline}>
          <Text xsBody basil500>
            {`${strings.NO_THANK_YOU().trimEnd()} `}
            <Text xsBodyBold basil500>
              {strings.GO_TO_CHECKOUT()}
            </Text>
          </Text>
        </Touchable>
      }
      onAcceptDialog={onCloseDialog}
      onRequestClose={onCloseDialog}
      visible={visible}
    >
      <Text style={styles.title} textProps={{role: 'heading'}}>
        {strings.SOMETHING_MISSING()}
      </Text>
      {suggestions.map(item => (
        <UpsellingItem key={item.id} item={item} toggleModal={onCloseDialog} />
      ))}
      {!suggestions.length && (
        <>
          <UpsellingItemSkeleton />
          <UpsellingItemSkeleton />
        </>
      )}
    </CustomDialog>
  );
};

export default UpsellingModal;

const styles = StyleSheet.create({
  list: {alignItems: 'stretch', paddingTop: spacingTokens.SPACING_MD},
  title: {...typography.titleFont, fontSize: IS_SMALL_DEVICE ? 16 : 18, color: colors.emperor},
  decline: {alignSelf: 'flex-end'},
});
