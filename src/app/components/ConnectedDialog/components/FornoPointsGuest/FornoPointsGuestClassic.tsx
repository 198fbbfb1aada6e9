/*
 * Draws the points invitation over a starry background, with buttons that depend on the
 * passwordless flag. With the flag on, one button leads to `onLogIn` for everybody; with it off,
 * accepting logs in and denying signs up. Dismissing the dialog goes to `onClose`, apart from
 * either button.
 */
import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowPasswordless} from '@/store/settings/flags';
import {formatMoney} from '@/utils/format';
import Background from '@drawings/bg_join_stars.svg';
import Stars from '@drawings/ic_join_stars.svg';

import {PointsPitch} from './PointsPitch';
import {strings} from './texts';
import type {BodyProps} from './types';

const STARS_SIZE = 96;

/**
 * The handlers arrive ready to use and already close the dialog after their action, so nothing
 * here closes it a second time.
 */
export const FornoPointsGuestClassic = ({visible, onLogIn, onSignIn, onClose}: BodyProps) => {
  // Its login also signs new customers up.
  const isPasswordless = useFlag(shouldShowPasswordless);
  return (
    <CustomDialog
      acceptTitle={isPasswordless ? strings.LOG_IN_OR_SIGN_HERE() : strings.ENTER().toUpperCase()}
      accessibilityLabel={strings.TITLE()}
      background={<Background height="100%" width="100%" />}
      closeOnCardPress={false}
      closeOnOverlayPress
      denyButtonStyles={styles.deny}
      denyTitle={strings.SIGN_IN()}
      onAcceptDialog={onLogIn}
      onRejectDialog={onSignIn}
      onRequestClose={onClose}
      singleAction={isPasswordless}
      visible={visible}
    >
      <Stars size={STARS_SIZE} />
      <Text center mHeading style={styles.title} textProps={{role: 'heading'}}>
        {strings.TITLE()}
      </Text>
      <PointsPitch formatPrice={formatMoney} />
    </CustomDialog>
  );
};

/**
 * The capitals are a matter of style alone: "Forno puntos" is shown as "FORNO PUNTOS", while the
 * accessibility label keeps the original text.
 */
const styles = StyleSheet.create({
  title: {textTransform: 'uppercase'},
  // The stars of the background would show through.
  deny: {backgroundColor: colors.white},
});
