import {StyleSheet, Text as InlineText, ScrollView} from 'react-native';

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
      childrenStyle={styles.content}
      closeOnOverlayPress
      onAcceptDialog={onCloseDialog}
      onRequestClose={onCloseDialog}
      visible={visible}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list} nestedScrollEnabled>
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
      </ScrollView>
      <Touchable onPress={onCloseDialog} style={styles.decline}>
        <Text xsBody basil500>
          {strings.NO_THANK_YOU().trimEnd()}{' '}
          <InlineText style={typography.greenTextNoLinkFont}>{strings.GO_TO_CHECKOUT()}</InlineText>
        </Text>
      </Touchable>
    </CustomDialog>
  );
};

export default UpsellingModal;

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  // The list gives way, so that the link under it stays in view.
  content: {flexShrink: 1, alignItems: 'stretch', gap: 0, padding: 0, paddingTop: 0},
  list: {gap: SPACING_SM, padding: SPACING_MD},
  title: {...typography.titleFont, fontSize: IS_SMALL_DEVICE ? 16 : 18, color: colors.emperor},
  decline: {alignSelf: 'flex-end', padding: SPACING_MD},
});
