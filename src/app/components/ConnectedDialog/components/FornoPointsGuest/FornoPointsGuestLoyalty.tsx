import {CustomDialog} from '@/app/components/CustomDialog';
import {backdropBlur} from '@/platform/backdropBlur';
import {formatMoneyNoSpace} from '@/utils/format';

import {DialogCloseButton} from '../DialogCloseButton';
import {ProgrammeEmblem} from '../ProgrammeEmblem';

import {PointsPitch} from './PointsPitch';
import {strings} from './texts';
import type {BodyProps} from './types';

export const FornoPointsGuestLoyalty = ({visible, onLogIn, onSignIn, onClose}: BodyProps) => (
  <CustomDialog
    acceptTitle={strings.REGISTER_HERE().toUpperCase()}
    accessibilityLabel={strings.TITLE()}
    closeOnCardPress={false}
    closeOnOverlayPress
    containerStyle={backdropBlur(3)}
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
