import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {PointsLogo} from '@/app/components/PointsLogo';
import {Text} from '@/app/components/Text';
import {PlaceholderContent} from '@/app/navigation/Placeholder';
import {spacingTokens, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import nav from '@/store/nav/actions';
import Levels from '@drawings/levels.svg';

import type {DialogProps} from '../../types';
import {DialogCloseButton} from '../DialogCloseButton';

import {strings} from './texts';

const IMAGE_WIDTH = 160;
const IMAGE_HEIGHT = 80;
const LOGO_HEIGHT = 48;

/** Announces the loyalty programme to existing members. */
const LoyaltyOldUsersDialog = ({visible, onCloseDialog}: DialogProps<undefined>) => {
  const dispatch = useDispatch();

  const knowMore = () => {
    const content = <PlaceholderContent title={strings.HEADER_TITLE()} />;
    dispatch(nav.navigate('Modal', {content, wrapperModalProps: {shouldShowClose: true}}));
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
      <Levels height={IMAGE_HEIGHT} width={IMAGE_WIDTH} />
      <PointsLogo height={LOGO_HEIGHT} />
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
