import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {lazyComponent} from '@/app/components/lazyComponent';
import type {FallbackProps} from '@/app/components/lazyComponent/types';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';

import {LoadingDialog} from './components/LoadingDialog';
import type {DialogComponent, DialogProps} from './types';

const DialogFallback = ({status, onRetry, componentProps}: FallbackProps<DialogProps<never>>) => {
  const {visible, onCloseDialog} = componentProps;
  // Covers the screen, so that a second press doesn't queue the dialog twice.
  if (status === 'loading') return visible && <View style={StyleSheet.absoluteFill} />;
  if (status === 'slow') return <LoadingDialog dialogContent={undefined} visible={visible} />;

  return (
    <CustomDialog
      acceptTitle={home.TRY_AGAIN()}
      denyTitle={app.CLOSE()}
      onAcceptDialog={onRetry}
      onRequestClose={onCloseDialog}
      title={home.SORRY()}
      visible={visible}
    >
      <Text center>{home.NETWORK_ERROR()}</Text>
    </CustomDialog>
  );
};

/** `lazyComponent` for a dialog or a sheet: its spinner and its failure show as dialogs too. */
export const lazyDialog = (load: () => Promise<{default: DialogComponent}>) => lazyComponent(load, DialogFallback);
