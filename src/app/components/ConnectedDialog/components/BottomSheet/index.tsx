import {StyleSheet} from 'react-native';

import {ModalLayer} from '@/app/components/BaseModal/ModalLayer';
import {BottomInset, useInsets} from '@/app/components/BottomInset';
import {colors} from '@/app/styles';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';

import {SlidingSheet, type SlidingSheetProps} from './SlidingSheet';

export {DEFAULT_TIMING} from './SlidingSheet';

/** What stays visible of the app above the sheet. */
const TOP_GAP = 8;

interface Props extends Omit<SlidingSheetProps, 'style'> {
  accessibilityLabel?: string;
}

/** Slides in from the bottom edge over the undimmed app. Its height is fixed, so content that loads late doesn't move it. */
export const BottomSheet = ({accessibilityLabel, children, ...sheet}: Props) => {
  const {top} = useInsets();

  return (
    <ModalLayer
      accessibilityLabel={accessibilityLabel}
      animationType="none"
      onRequestClose={() => sheet.visible && sheet.onClose()}
    >
      <KeyboardAvoidingView style={[styles.room, {paddingTop: top + TOP_GAP}]}>
        <SlidingSheet {...sheet} style={styles.sheet}>
          <BottomInset style={styles.content}>{children}</BottomInset>
        </SlidingSheet>
      </KeyboardAvoidingView>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({
  room: {flex: 1},
  sheet: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.white,
    // Nothing else sets it apart from the page behind it.
    boxShadow: '0 0 24px rgba(0, 0, 0, 0.3)',
  },
  content: {flex: 1},
});
