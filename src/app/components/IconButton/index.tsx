import type {ReactElement, ReactNode} from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import {buildCustomStyles} from '@/app/styles';
import {type ButtonVariant, LOADING_SIZE, VARIANTS} from '@/app/styles/buttonTokens';
import type {IconName} from '@/config/icons';

import {Touchable} from '../Touchable';

import {ButtonSlot} from './ButtonSlot';
import {iconButtonStyles} from './styles';

interface BaseProps extends Partial<Record<ButtonVariant, unknown>> {
  title?: string;
  /** The content when there is no title: one string or one element. With several children nothing is shown. */
  children?: string | ReactElement | false | null;
  contentStyle?: StyleProp<ViewStyle>;
  leftIconName?: IconName;
  leftContent?: ReactNode;
  leftContentStyle?: StyleProp<ViewStyle>;
  rightIconName?: IconName;
  rightContent?: ReactNode;
  rightContentStyle?: StyleProp<ViewStyle>;
  activeOpacity?: number;
  loading?: boolean;
  /** It takes no press, and looks as before: the spinner would only flash. */
  busy?: boolean;
  disabled?: boolean;
  /** What a screen reader says, where it isn't the title. */
  accessibilityLabel?: string;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A glyph in place of title and children. Screen readers can't read it, so one of those must provide the label. */
type Glyph = {iconName: IconName} & ({title: string} | {accessibilityLabel: string});

export type Props = BaseProps & ({iconName?: undefined} | Glyph);

/**
 * The newer button. Its style is chosen by props named after its variants, and when two conflict the one written later
 * wins: write the size first, `<IconButton large primary>`, or its text style replaces the colour's.
 */
export const IconButton = (props: Props) => {
  const {title, children, loading, busy = loading, disabled, activeOpacity, accessibilityLabel, onPress} = props;
  const textStyle = {...iconButtonStyles.defaultText, ...buildCustomStyles(VARIANTS, props, iconButtonStyles, 'Text')};
  const slotTextStyle = [textStyle, props.textStyle];

  return (
    <Touchable
      activeOpacity={activeOpacity}
      disabled={Boolean(disabled || busy)}
      // A spinner or a glyph hides the title from a screen reader, too.
      accessibilityLabel={accessibilityLabel ?? (loading || props.iconName ? title : undefined)}
      aria-busy={busy || undefined}
      style={[
        iconButtonStyles.defaultButton,
        buildCustomStyles<ViewStyle>(VARIANTS, props, iconButtonStyles),
        disabled && buildCustomStyles<ViewStyle>(VARIANTS, props, iconButtonStyles, 'Disabled'),
        props.style,
      ]}
      onPress={onPress}
    >
      {loading ? (
        <ActivityIndicator aria-hidden size={LOADING_SIZE.SMALL} color={textStyle.color} />
      ) : (
        <>
          <ButtonSlot
            iconName={props.leftIconName}
            content={props.leftContent}
            textStyle={slotTextStyle}
            style={[iconButtonStyles.leftContent, props.leftContentStyle]}
          />
          <ButtonSlot
            iconName={props.iconName}
            content={title || children}
            textStyle={slotTextStyle}
            style={props.contentStyle}
          />
          <ButtonSlot
            iconName={props.rightIconName}
            content={props.rightContent}
            textStyle={slotTextStyle}
            style={[iconButtonStyles.rightContent, props.rightContentStyle]}
          />
        </>
      )}
    </Touchable>
  );
};
