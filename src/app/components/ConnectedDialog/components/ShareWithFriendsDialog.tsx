import {useEffect, useRef} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {InviteFriendsCard} from '@/app/components/InviteFriendsCard';
import {strings} from '@/app/components/InviteFriendsCard/texts';
import {Toast, type ToastHandle} from '@/app/components/Toast';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';

import type {DialogProps} from '../types';

import {DialogCloseButton} from './DialogCloseButton';

/** Invites a member to share their code. */
const ShareWithFriendsDialog = ({visible, dialogContent, onCloseDialog}: DialogProps<{message: string}>) => {
  const toast = useRef<ToastHandle>(null);
  const hasCode = useSelector(({auth}) => Boolean(auth.currentUser?.invitationCode));

  // Without a code there is nothing to show, so make way for the next dialog.
  useEffect(() => {
    if (visible && !hasCode) onCloseDialog();
  }, [hasCode, onCloseDialog, visible]);

  return (
    <BaseModal
      accessibilityLabel={strings.TITLE()}
      closeOnOverlayPress
      onRequestClose={onCloseDialog}
      visible={visible && hasCode}
    >
      <ScrollView alwaysBounceVertical={false} style={styles.scroll}>
        {/* Takes the presses on the card's surface, which would otherwise reach the backdrop and close the dialog. */}
        <Pressable accessible={false} onPress={() => {}} style={styles.surface} tabIndex={-1}>
          <InviteFriendsCard
            headingStyle={styles.heading}
            triggerToast={() => toast.current?.show(dialogContent.message)}
          />
          <DialogCloseButton onPress={onCloseDialog} />
        </Pressable>
      </ScrollView>
      <Toast ref={toast} />
    </BaseModal>
  );
};

export default ShareWithFriendsDialog;

const styles = StyleSheet.create({
  scroll: {flexGrow: 0, width: '90%', maxHeight: '90%', borderRadius: 12},
  surface: {cursor: 'auto'},
  heading: {marginRight: spacingTokens.SPACING_XL},
});
