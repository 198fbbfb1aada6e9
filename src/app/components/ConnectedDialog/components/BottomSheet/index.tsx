import {StyleSheet} from 'react-native';

import {ModalLayer} from '@/app/components/BaseModal/ModalLayer';
import {BottomInset, useInsets} from '@/app/components/BottomInset';
import {colors} from '@/app/styles';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';

import {SlidingSheet} from './SlidingSheet';
import type {SlidingSheetProps} from './SlidingSheet.types';

export {DEFAULT_TIMING} from './SlidingSheet.types';

/** Slides in from the bottom edge over the undimmed app. */
export const BottomSheet = ({children, ...sheet}: Omit<SlidingSheetProps, 'style'>) => {
  const {top} = useInsets();

  return (
    <ModalLayer animationType="none" onRequestClose={() => sheet.visible && sheet.onClose()}>
      <KeyboardAvoidingView style={[styles.room, {paddingTop: top}]}>
        <SlidingSheet {...sheet} style={styles.sheet}>
          <BottomInset style={styles.content}>{children}</BottomInset>
        </SlidingSheet>
      </KeyboardAvoidingView>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({
  room: {flex: 1, justifyContent: 'flex-end'},
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.white,
    // Nothing else sets it apart from the page behind it.
    boxShadow: '0 0 24px rgba(0, 0, 0, 0.3)',
  },
  content: {flexShrink: 1},
});
