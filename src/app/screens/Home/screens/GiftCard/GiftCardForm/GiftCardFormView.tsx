import type {ReactNode, Ref} from 'react';
import {type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Separator} from '@/app/components/Separator';
import {spacingTokens} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import {formatMoneyNoSpace} from '@/utils/format';

import {strings} from '../texts';

import {FORM_SECTIONS} from './sections';

export interface ButtonProps {
  onPressPrimaryButton: () => void;
  onPressSecondaryButton?: () => void;
  /** By default the button says what the chosen card costs. */
  primaryButtonLabel?: string;
  primaryButtonStyle?: StyleProp<ViewStyle>;
}

interface Props extends ButtonProps {
  ref: Ref<ScrollView>;
  /** Scrolls above the form. */
  children?: ReactNode;
  price?: number;
  /** There are no cards to choose from. */
  isDisabled: boolean;
  /** The cart is taking another edit. */
  isWaiting: boolean;
  onFormLayout: (top: number) => void;
}

/** Room for the counter and the buttons under the field that is being filled in. */
const ROOM_UNDER_FIELD = 150;

export const GiftCardFormView = ({
  ref,
  children,
  price,
  isDisabled,
  isWaiting,
  onFormLayout,
  onPressPrimaryButton,
  onPressSecondaryButton,
  primaryButtonLabel,
  primaryButtonStyle,
}: Props) => (
  <KeyboardAwareScrollView
    bounces={false}
    contentContainerStyle={styles.page}
    keyboardShouldPersistTaps="handled"
    overScrollMode="never"
    ref={ref}
    roomUnderField={ROOM_UNDER_FIELD}
  >
    {children}
    <View onLayout={({nativeEvent}) => onFormLayout(nativeEvent.layout.y)} style={styles.form}>
      {FORM_SECTIONS.map(({title, fields}) => (
        <View key={title()} style={styles.section}>
          <Separator text={title()} />
          <View>{fields}</View>
        </View>
      ))}
      {onPressSecondaryButton && (
        <IconButton
          large
          secondary
          disabled={isDisabled || isWaiting}
          onPress={onPressSecondaryButton}
          title={strings.ADD_TO_CART()}
        />
      )}
      <IconButton
        large
        primary
        disabled={isDisabled}
        loading={isWaiting}
        onPress={onPressPrimaryButton}
        style={primaryButtonStyle}
        title={primaryButtonLabel ?? [strings.BUY_NOW(), price && formatMoneyNoSpace(price)].filter(Boolean).join('  ')}
      />
    </View>
  </KeyboardAwareScrollView>
);

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  page: {gap: SPACING_MD, padding: SPACING_MD},
  form: {gap: SPACING_SM},
  section: {gap: SPACING_SM},
});
