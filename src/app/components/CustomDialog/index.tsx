import type {ReactNode, RefObject} from 'react';
import {
  Pressable,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import {BaseModal, type BaseModalProps} from '@/app/components/BaseModal';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import type {IconName} from '@/config/icons';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';

import {DialogContent} from './DialogContent';
import {strings} from './texts';

interface CustomDialogProps extends BaseModalProps {
  title?: string;
  /** False leaves out both buttons. */
  acceptButton?: boolean;
  acceptTitle?: string;
  acceptIconName?: IconName;
  onAcceptDialog: () => void;
  denyTitle?: string;
  denyIconName?: IconName;
  /** Without it the deny button asks to close the dialog. */
  onRejectDialog?: () => void;
  /** Leaves out the deny button. */
  singleAction?: boolean;
  /** With `closeOnOverlayPress`: whether a press on the card itself closes it too. */
  closeOnCardPress?: boolean;
  loading?: boolean;
  disableButton?: boolean;
  /** An image that fills the card behind its content. */
  background?: ReactNode;
  /** Stays under the scrolling content, for a dialog that brings its own button. */
  footer?: ReactNode;
  scrollRef?: RefObject<ScrollView | null>;
  style?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  buttonContainer?: StyleProp<ViewStyle>;
  acceptButtonStyles?: StyleProp<ViewStyle>;
  acceptButtonTextStyles?: StyleProp<TextStyle>;
  denyButtonStyles?: StyleProp<ViewStyle>;
  denyButtonTextStyles?: StyleProp<TextStyle>;
}

const Card = ({keepsPresses, ...props}: ViewProps & {keepsPresses: boolean}) =>
  keepsPresses ? <Pressable accessible={false} tabIndex={-1} {...props} /> : <View {...props} />;

/** The card of a dialog: its content, which scrolls when it is long, over the buttons. */
export const CustomDialog = ({
  title,
  acceptButton = true,
  acceptTitle = strings.CONFIRM_DEFAULT(),
  acceptIconName,
  onAcceptDialog,
  denyTitle = strings.DENY_DEFAULT(),
  denyIconName,
  onRejectDialog,
  singleAction,
  closeOnCardPress = true,
  loading,
  disableButton = false,
  background,
  footer,
  scrollRef,
  style,
  childrenStyle,
  buttonContainer,
  acceptButtonStyles,
  acceptButtonTextStyles,
  denyButtonStyles,
  denyButtonTextStyles,
  children,
  accessibilityLabel = title,
  onRequestClose,
  ...modal
}: CustomDialogProps) => (
  <BaseModal {...modal} accessibilityLabel={accessibilityLabel} onRequestClose={onRequestClose}>
    <KeyboardAvoidingView style={styles.screen}>
      <View style={styles.room}>
        <Card keepsPresses={!closeOnCardPress} style={[styles.card, style]}>
          {background && <View style={StyleSheet.absoluteFill}>{background}</View>}
          <DialogContent scrollRef={scrollRef} style={[styles.content, childrenStyle]}>
            {!!title && (
              <Text center mHeading textProps={{role: 'heading'}}>
                {title}
              </Text>
            )}
            {children}
          </DialogContent>
          {footer && <View style={styles.buttons}>{footer}</View>}
          {acceptButton && (
            <View style={[styles.buttons, buttonContainer]}>
              <IconButton
                contentStyle={styles.buttonText}
                disabled={disableButton}
                large
                leftIconName={acceptIconName}
                loading={loading}
                onPress={() => onAcceptDialog()}
                primary
                style={[styles.button, acceptButtonStyles]}
                textStyle={acceptButtonTextStyles}
                title={acceptTitle}
              />
              {!singleAction && (
                <IconButton
                  contentStyle={styles.buttonText}
                  large
                  leftIconName={denyIconName}
                  onPress={() => (onRejectDialog ?? onRequestClose)?.()}
                  secondary
                  style={[styles.button, denyButtonStyles]}
                  textStyle={denyButtonTextStyles}
                  title={denyTitle}
                />
              )}
            </View>
          )}
        </Card>
      </View>
    </KeyboardAvoidingView>
  </BaseModal>
);

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center'},
  room: {width: '90%', maxHeight: '90%'},
  card: {flexShrink: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.white},
  content: {alignItems: 'center', gap: SPACING_SM, padding: SPACING_MD, paddingTop: SPACING_LG},
  buttons: {gap: SPACING_SM, padding: SPACING_MD, paddingTop: SPACING_XS},
  button: {paddingHorizontal: SPACING_SM},
  // A long label takes a second line.
  buttonText: {flexShrink: 1},
});
