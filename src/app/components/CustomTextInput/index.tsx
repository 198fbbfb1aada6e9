import {isValidElement, type ReactElement, useId, useState} from 'react';
import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {
  CharacterCounter,
  DeleteFieldButton,
  FieldInput,
  FieldMessage,
  type FieldInputProps,
} from '@/app/components/FieldParts';
import {Picture} from '@/app/components/Picture';
import {withFormikField} from '@/app/components/withFormikField';
import {colors} from '@/app/styles';
import type {SourceModel} from '@/utils/models';

import {ShowPasswordToggle} from './ShowPasswordToggle';
import {PLACEHOLDER_COLOR, styles} from './styles';

interface CustomTextInputProps extends Omit<FieldInputProps, 'style'> {
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  /** Shown while the field is `invalid`. */
  error?: string;
  invalid?: boolean;
  errorStyle?: StyleProp<TextStyle>;
  showErrorMessage?: boolean;
  underline?: boolean;
  /** The field acts as a button: the screen opens something when it is pressed. */
  itsButton?: boolean;
  /** The field never looks active, and its underline never takes the error colour. */
  deactivateIconColor?: boolean;
  /** An SVG icon takes the colours of the field's state; an element is rendered as is. */
  labelIcon?: SourceModel;
  labelIconStyles?: StyleProp<ViewStyle>;
  rightIcon?: ReactElement;
  /** Adds a toggle that reveals hidden text. */
  showEye?: boolean;
  showDelete?: boolean;
  onDelete?: () => void;
  loading?: boolean;
  /** Replaces the single-line style while the field is `multiline`. */
  multilineContainerStyle?: StyleProp<ViewStyle>;
  avalaibleCharacters?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

/** The older text field, without a floating label. `TextField` is the one for new screens. */
export const CustomTextInput = ({
  placeholder = '',
  placeholderTextColor = PLACEHOLDER_COLOR,
  title,
  titleStyles,
  value,
  onFocus,
  onBlur,
  error,
  invalid = false,
  errorStyle,
  showErrorMessage = true,
  underline = false,
  itsButton = false,
  deactivateIconColor = false,
  labelIcon,
  labelIconStyles,
  rightIcon,
  secureTextEntry = false,
  showEye = false,
  showDelete = false,
  onDelete,
  loading,
  multiline = false,
  multilineContainerStyle,
  maxLength,
  avalaibleCharacters = false,
  style,
  textStyles,
  ...inputProps
}: CustomTextInputProps) => {
  const errorId = useId();
  const [isFocused, setFocused] = useState(false);
  const [isTextShown, setTextShown] = useState(false);

  const isActive = isFocused && !deactivateIconColor;
  const activeColor = isActive ? colors.success500 : undefined;
  const shownError = invalid ? error : undefined;

  const underlineStyle = underline && [
    styles.underline,
    isActive && styles.activeUnderline,
    invalid && !deactivateIconColor && styles.invalidUnderline,
  ];

  const handleFocus = () => {
    setFocused(true);
    onFocus?.();
  };

  const handleBlur = () => {
    setFocused(false);
    onBlur?.();
  };

  return (
    <View>
      {Boolean(title) && <CustomText style={titleStyles}>{title}</CustomText>}
      <View style={[multiline ? multilineContainerStyle : styles.container, underlineStyle, style]}>
        {isValidElement(labelIcon) ? (
          <View style={styles.labelElement}>{labelIcon}</View>
        ) : (
          <Picture
            color={invalid ? colors.red : activeColor}
            resizeMode="contain"
            source={labelIcon}
            style={[styles.labelIcon, labelIconStyles]}
          />
        )}
        {itsButton ? (
          <CustomText
            style={[styles.value, !value && {color: placeholderTextColor}, textStyles]}
            textProps={{numberOfLines: 1}}
          >
            {value || placeholder}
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
            placeholder={placeholder}
            placeholderTextColor={placeholderTextColor}
            secureTextEntry={secureTextEntry}
            style={[styles.input, textStyles]}
            value={value}
          />
        )}
        {rightIcon && <View style={styles.rightIcon}>{rightIcon}</View>}
        {secureTextEntry && showEye && (
          <ShowPasswordToggle onShowPassword={() => setTextShown(!isTextShown)} passwordVisible={isTextShown} />
        )}
        {showDelete && <DeleteFieldButton loading={loading} onDelete={onDelete} />}
      </View>
      <View style={styles.below}>
        {showErrorMessage && (
          <FieldMessage id={errorId} style={errorStyle}>
            {shownError}
          </FieldMessage>
        )}
        {avalaibleCharacters && <CharacterCounter maxLength={maxLength} text={value} />}
      </View>
    </View>
  );
};

/** The field bound to the surrounding form by `name`. */
export const CustomFormField = withFormikField(CustomTextInput);
