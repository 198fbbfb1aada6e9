/*
 * Draws the points invitation with the programme's emblem and a cross, and blurs screens while it
 * is visible. The buttons are the other way round from the classic body: accepting signs up and
 * denying logs in.
 */
import {CustomDialog} from '@/app/components/CustomDialog';
import {useBlurredScreens} from '@/platform/screenBlur';
import {formatMoneyNoSpace} from '@/utils/format';

import {DialogCloseButton} from '../DialogCloseButton';
import {ProgrammeEmblem} from '../ProgrammeEmblem';

import {PointsPitch} from './PointsPitch';
import {strings} from './texts';
import type {BodyProps} from './types';

export const FornoPointsGuestLoyalty = ({visible, onLogIn, onSignIn, onClose}: BodyProps) => {
  // Follows `visible`, so the blur is tied to the dialog being shown and not to its being mounted.
  useBlurredScreens(3, visible);
  return (
    <CustomDialog
      acceptTitle={strings.REGISTER_HERE().toUpperCase()}
      accessibilityLabel={strings.TITLE()}
      closeOnCardPress={false}
      closeOnOverlayPress
      denyTitle={strings.LOG_IN().toUpperCase()}
      onAcceptDialog={onSignIn}
      onRejectDialog={onLogIn}
      onRequestClose={onClose}
      visible={visible}
    >
      <DialogCloseButton onPress={onClose} />
      <ProgrammeEmblem />
      <PointsPitch formatPrice={formatMoneyNoSpace} />
    </CustomDialog>
  );
};
