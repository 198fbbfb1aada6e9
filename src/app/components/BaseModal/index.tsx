import {type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {BottomApplied} from '@/app/components/BottomInset';
import {colors} from '@/app/styles';
import {closeKeyboard} from '@/platform/keyboard';

import {ModalLayer} from './ModalLayer';
import type {ModalLayerProps} from './ModalLayer.types';

export interface BaseModalProps extends Omit<ModalLayerProps, 'onRequestClose'> {
  /**
   * Whether a backdrop press, the back button and the Escape key request closing. Otherwise they do nothing. While the
   * keyboard is open, the press and the back button close only that.
   */
  closeOnOverlayPress?: boolean;
  /** Without an event when it wasn't a press. */
  onRequestClose?: (event?: GestureResponderEvent) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A dimmed layer over the whole app, with the children centred in it. */
export const BaseModal = ({
  closeOnOverlayPress,
  onRequestClose,
  containerStyle,
  children,
  ...layer
}: BaseModalProps) => (
  <ModalLayer {...layer} onRequestClose={closeOnOverlayPress ? () => onRequestClose?.() : undefined}>
    <BottomApplied value={false}>
      {closeOnOverlayPress ? (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={press => closeKeyboard() || onRequestClose?.(press)}
          style={[styles.overlay, containerStyle]}
        >
          {children}
        </Pressable>
      ) : (
        <View style={[styles.overlay, containerStyle]}>{children}</View>
      )}
    </BottomApplied>
  </ModalLayer>
);

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.translucentBlack,
  },
});
