import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {openLandingLoyalty} from '@/app/navigation/openLandingLoyalty';
import {spacingTokens, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import nav from '@/store/nav/actions';

import type {DialogProps} from '../../types';
import {DialogCloseButton} from '../DialogCloseButton';
import {ProgrammeEmblem} from '../ProgrammeEmblem';

import {strings} from './texts';

/** Announces the loyalty programme to existing members. */
const LoyaltyOldUsersDialog = ({visible, onCloseDialog}: DialogProps<undefined>) => {
  const dispatch = useDispatch();

  const knowMore = () => {
    dispatch(openLandingLoyalty());
    onCloseDialog();
  };
  const goShopping = () => {
    dispatch(nav.navigate('Menu'));
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptButtonStyles={styles.button}
      acceptButtonTextStyles={styles.buttonText}
      acceptTitle={strings.KNOW_MORE()}
      accessibilityLabel={strings.HEADER_TITLE()}
      buttonContainer={styles.buttons}
      denyButtonStyles={styles.button}
      denyButtonTextStyles={styles.buttonText}
      denyTitle={strings.GO_SHOPPING()}
      onAcceptDialog={knowMore}
      onRejectDialog={goShopping}
      visible={visible}
    >
      <DialogCloseButton onPress={goShopping} />
      <ProgrammeEmblem />
      <Text center style={typography.dialogHeaderTitleFont}>
        {strings.HEADER_TITLE()}
      </Text>
      <Text center style={styles.title} textProps={{role: 'heading'}}>
        {strings.TITLE()}
      </Text>
      <Text center xsBody>
        {strings.TEXT_INFO()}
      </Text>
    </CustomDialog>
  );
};

export default LoyaltyOldUsersDialog;

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  title: {...typography.dialogTitleFont, lineHeight: 28},
  buttons: {flexDirection: 'row-reverse', gap: SPACING_XS},
  button: {flex: 1, minHeight: 52, paddingVertical: SPACING_XS, paddingHorizontal: SPACING_XS},
  buttonText: {fontSize: 16, lineHeight: 18, textTransform: 'uppercase'},
});
