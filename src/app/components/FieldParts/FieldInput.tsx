import type {Ref} from 'react';
import {type BlurEvent, Keyboard, Platform, TextInput, type TextInputProps, type TextStyle} from 'react-native';

import {MAX_FONT_SIZE_MULTIPLIER} from '@/app/styles';
import {strings} from '@/config/texts/app';

export interface FieldInputProps extends Omit<
  TextInputProps,
  'value' | 'onChange' | 'onChangeText' | 'onFocus' | 'onBlur'
> {
  value?: string | null;
  onChange?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Called when the keyboard's return key is pressed. By default the key closes the keyboard. */
  onTextSubmitEditing?: () => void;
  textRef?: Ref<TextInput>;
  /** Lets password managers fill in or save the password. Without it they skip the field. */
  passwordKind?: 'current-password' | 'new-password';
}

interface Props extends FieldInputProps {
  /** The input's accessibility props: its name, its error and the element that shows the error. */
  label?: string;
  error?: string;
  errorId?: string;
  /** Whether hidden text is shown for the moment. */
  isTextShown?: boolean;
}

// A browser cuts a long text in the middle of a letter otherwise. Phones don't know the style.
const ellipsis = Platform.OS === 'web' && ({textOverflow: 'ellipsis'} as TextStyle);

/** The platform's text input as all text fields use it. */
export const FieldInput = ({
  value,
  onChange,
  onBlur,
  onFocus,
  onEndEditing,
  onTextSubmitEditing = Keyboard.dismiss,
  textRef,
  label,
  error,
  errorId,
  secureTextEntry,
  isTextShown,
  autoComplete,
  passwordKind,
  maxLength,
  style,
  ...props
}: Props) => {
  const handleBlur = (event: BlurEvent) => {
    onBlur?.();
    // Browsers have no separate end-of-editing event, but this one carries the same text.
    if (Platform.OS === 'web') onEndEditing?.(event as unknown as Parameters<typeof onEndEditing>[0]);
  };

  // Only browsers know these; phones read the hint.
  const description = {'aria-invalid': Boolean(error), 'aria-describedby': errorId};

  return (
    <TextInput
      accessibilityHint={error}
      accessibilityLabel={label}
      autoCapitalize="sentences"
      autoCorrect={false}
      blurOnSubmit={false}
      clearButtonMode="never"
      // Number pads have no return key. An iPhone shows a button above them, which would be labelled in English.
      inputAccessoryViewButtonLabel={props.returnKeyType === 'next' ? strings.NEXT() : 'OK'}
      // With its default keyboard, an iPhone changes the quotes and dashes of a password that is typed visibly.
      keyboardType={secureTextEntry ? 'ascii-capable' : 'default'}
      // An iPhone would call the key "done", and start a new line.
      returnKeyType={props.multiline ? 'default' : 'done'}
      {...props}
      {...description}
      allowFontScaling={false}
      autoComplete={secureTextEntry ? (passwordKind ?? 'off') : autoComplete}
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      // Android would cut a saved text that is longer than the limit.
      maxLength={maxLength && Math.max(maxLength, value?.length ?? 0)}
      onBlur={handleBlur}
      onChangeText={onChange}
      onEndEditing={onEndEditing}
      onFocus={() => onFocus?.()}
      onSubmitEditing={() => onTextSubmitEditing()}
      ref={textRef}
      secureTextEntry={secureTextEntry && !isTextShown}
      style={[style, ellipsis]}
      value={value === null ? '' : value}
    />
  );
};
