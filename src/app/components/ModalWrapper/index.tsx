import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {BottomInset} from '@/app/components/BottomInset';
import {colors} from '@/app/styles';
import {isIos, NOTCH} from '@/config/device';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';

import {Announcement} from '../Announcement';
import {accessibleNames} from '../accessibleNames';

import {ModalHeader, type ModalHeaderProps} from './ModalHeader';
import {useModalWrapper} from './useModalWrapper';

export {ModalHeader} from './ModalHeader';
export {useModalWrapper} from './useModalWrapper';

const HEADER_HEIGHT = 70;
const NOTCH_HEIGHT = 34;
/** The gap above a card that rises over a screen. */
const OFFSET = 15 + (isIos && NOTCH ? NOTCH_HEIGHT : 0);

export interface ModalWrapperProps extends ModalHeaderProps {
  shouldShowHeader?: boolean;
  /** What a screen reader calls a card without a title. */
  accessibilityLabel?: string;
  /** Receives how far from the window's top a swipe may begin to close the card. */
  updateGestureResponseDistance?: (distance: number) => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleContent?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The card that rises over a screen. */
export const ModalWrapper = ({
  shouldShowHeader = true,
  accessibilityLabel,
  updateGestureResponseDistance,
  styleContainer,
  styleContent,
  children,
  ...header
}: ModalWrapperProps) => {
  const {viewRef, onLayout} = useModalWrapper(updateGestureResponseDistance);
  const name = header.title || accessibilityLabel || accessibleNames.card;
  const maxHeight = useWindowDimensions().height - OFFSET - (shouldShowHeader ? HEADER_HEIGHT : 0);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <KeyboardAvoidingView style={styles.screen}>
        <BottomInset
          role="dialog"
          aria-modal
          aria-label={name}
          style={[styles.card, shouldShowHeader && styles.framed, styleContainer]}
        >
          <Announcement namesScreen>{name}</Announcement>
          {shouldShowHeader && <ModalHeader {...header} />}
          <View ref={viewRef} style={[styles.content, {maxHeight}, styleContent]} onLayout={onLayout}>
            {children}
          </View>
        </BottomInset>
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'flex-end'},
  card: {
    flex: 1,
    marginTop: 30,
    backgroundColor: colors.white,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    shadowColor: colors.black,
    shadowOffset: {width: 0, height: -2},
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 5,
  },
  framed: {borderWidth: 1, borderColor: colors.alto},
  content: {flex: 1},
});
