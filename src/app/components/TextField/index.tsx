import {type ReactElement, useEffect, useId, useRef, useState} from 'react';
import {Animated, type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {
  CharacterCounter,
  DeleteFieldButton,
  FieldInput,
  FieldMessage,
  type FieldInputProps,
} from '@/app/components/FieldParts';
import {withFormikField} from '@/app/components/withFormikField';
import {typography} from '@/app/styles';

import {ShowPasswordToggle} from './ShowPasswordToggle';
import {animatationOnBlur, animatationOnFocus, animateButtonWithValue, createAnimatedStyles} from './animations';
import {PLACEHOLDER_COLOR, styles} from './styles';

/** A phone field starts with the calling code, which is at most this long. */
const CALLING_CODE_LENGTH = 4;

interface TextFieldProps extends Omit<FieldInputProps, 'value' | 'style'> {
  /** The floating label. */
  placeholder?: string;
  /** The value replaces the label until the field is focused. For phone fields, which start with the calling code. */
  useValueAsPlaceholder?: boolean;
  /** The field acts as a button: the screen opens something when it is pressed. */
  itsButton?: boolean;
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  value?: string | {title?: string} | null;
  /** Shown while the field is `invalid`. */
  error?: string;
  invalid?: boolean;
  errorStyle?: StyleProp<TextStyle>;
  showErrorMessage?: boolean;
  successMessage?: string;
  showSuccessMessage?: boolean;
  /** Adds a toggle that reveals hidden text. */
  showEye?: boolean;
  showDelete?: boolean;
  onDelete?: () => void;
  loading?: boolean;
  labelIcon?: ReactElement;
  rightIcon?: ReactElement;
  rightTextComponent?: ReactElement;
  multilineContainerStyle?: StyleProp<ViewStyle>;
  avalaibleCharacters?: boolean;
  /** Stands under the field, at its right end. */
  hint?: string;
  /** The border never takes the error colour. */
  deactivateIconColor?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

export const TextField = ({
  placeholder = '',
  useValueAsPlaceholder = false,
  itsButton = false,
  title,
  titleStyles,
  value,
  onFocus,
  onBlur,
  error,
  invalid = false,
  errorStyle,
  showErrorMessage = true,
  successMessage,
  showSuccessMessage = false,
  secureTextEntry = false,
  showEye = false,
  showDelete = false,
  onDelete,
  loading,
  labelIcon,
  rightIcon,
  rightTextComponent,
  multiline = false,
  multilineContainerStyle,
  maxLength,
  avalaibleCharacters = false,
  hint,
  deactivateIconColor = false,
  placeholderTextColor = PLACEHOLDER_COLOR,
  style,
  textStyles,
  ...inputProps
}: TextFieldProps) => {
  const errorId = useId();
  const [animated] = useState(createAnimatedStyles);
  const [isLabelShown, setLabelShown] = useState(!useValueAsPlaceholder);
  const [isTextShown, setTextShown] = useState(false);

  const text = value !== null && typeof value === 'object' ? value.title : value;
  const hasText = Boolean(text);

  const isFocused = useRef(false);
  const wasFilled = useRef(false);

  // React only when a value appears or goes. Otherwise a clean-up, such as trimming on blur, would highlight the field
  // again.
  useEffect(() => {
    if (hasText && itsButton) animateButtonWithValue(animated.values);
    else if (hasText && !useValueAsPlaceholder) animatationOnFocus(animated.values, multiline);
    else if (!hasText && wasFilled.current && !isFocused.current) animatationOnBlur(animated.values, true);
    wasFilled.current = hasText;
  }, [hasText, itsButton, animated, multiline, useValueAsPlaceholder]);

  const handleFocus = () => {
    isFocused.current = true;
    onFocus?.();
    animatationOnFocus(animated.values, multiline);
    setLabelShown(true);
  };

  const handleBlur = () => {
    isFocused.current = false;
    onBlur?.();
    const isEmpty = !text || (useValueAsPlaceholder && text.length <= CALLING_CODE_LENGTH);
    animatationOnBlur(animated.values, isEmpty);
    if (isEmpty) setLabelShown(!useValueAsPlaceholder);
  };

  const shownError = invalid ? error : undefined;
  const shownMessage = (showErrorMessage && shownError) || (showSuccessMessage && successMessage) || undefined;
  const borderColor = animated.borderColors[invalid && !deactivateIconColor ? 'invalid' : 'valid'];
  const labelColor = animated.labelColors[invalid ? 'invalid' : 'valid'];
  const labelShift = labelIcon ? animated.labelShift : 0;

  return (
    <View>
      {Boolean(title) && <CustomText style={titleStyles}>{title}</CustomText>}
      <View style={[styles.box, multiline && [styles.multilineBox, multilineContainerStyle], style]}>
        <Animated.View style={[styles.border, {borderColor, borderWidth: animated.values.borderWidth}]} />
        {labelIcon && <View style={styles.icon}>{labelIcon}</View>}
        {isLabelShown && Boolean(placeholder) && (
          <Animated.View
            style={[
              styles.label,
              Boolean(labelIcon) && styles.labelBesideIcon,
              {transform: [{translateX: labelShift}, {translateY: animated.values.labelOffset}]},
            ]}
          >
            <CustomText
              animated
              style={[styles.labelText, {color: labelColor, fontSize: animated.values.labelFontSize}]}
              textProps={itsButton ? oneLine : ariaHiddenLine}
            >
              {placeholder}
            </CustomText>
          </Animated.View>
        )}
        {itsButton ? (
          // The surrounding touchable takes its accessible name from the texts inside.
          <CustomText style={[styles.value, textStyles]} textProps={oneLine}>
            {text}
          </CustomText>
        ) : (
          <FieldInput
            {...inputProps}
            error={shownError}
            errorId={errorId}
            isTextShown={isTextShown}
            label={placeholder || title}
            maxLength={maxLength}
            multiline={multiline}
            onBlur={handleBlur}
            onFocus={handleFocus}
            placeholderTextColor={placeholderTextColor}
            secureTextEntry={secureTextEntry}
            style={[styles.input, multiline && styles.multilineInput, textStyles]}
            value={text}
          />
        )}
        {rightIcon}
        {rightTextComponent}
        {secureTextEntry && showEye && (
          <ShowPasswordToggle onShowPassword={() => setTextShown(!isTextShown)} passwordVisible={isTextShown} />
        )}
        {showDelete && <DeleteFieldButton loading={loading} onDelete={onDelete} />}
      </View>
      <View style={styles.below}>
        <FieldMessage id={errorId} style={shownMessage === shownError ? errorStyle : styles.success}>
          {shownMessage}
        </FieldMessage>
        {avalaibleCharacters && <CharacterCounter maxLength={maxLength} text={text} />}
        {Boolean(hint) && <CustomText style={typography.avalaibleCharacters}>{hint}</CustomText>}
      </View>
    </View>
  );
};

const oneLine = {numberOfLines: 1};
// The input already has the label as its accessible name, so screen readers needn't read it twice.
const ariaHiddenLine = {...oneLine, 'aria-hidden': true};

/** The field bound to the surrounding form by `name`. */
export const FormField = withFormikField(TextField);
