import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {Keyboard, LayoutAnimation, type StyleProp, type ViewStyle} from 'react-native';

import {isIos} from '@/config/device';

interface KeyboardProps {
  style?: StyleProp<ViewStyle>;
  /** Merged over `style` while the keyboard is shown. */
  styleDuringKeyboardShow?: StyleProp<ViewStyle>;
  hideOnKeyboard?: boolean;
  /** For images, which don't animate themselves: animates the layout when the keyboard changes it. */
  noAnimation?: boolean;
  children?: ReactNode;
}

// iOS fires its event before the keyboard moves, so that the layout can move with it.
const [SHOWN, HIDDEN] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

const useKeyboardShown = (isLayoutAnimated?: boolean) => {
  const [isShown, setShown] = useState(false);

  useEffect(() => {
    const change = (isNowShown: boolean) => () => {
      if (isLayoutAnimated) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setShown(isNowShown);
    };
    const subscriptions = [Keyboard.addListener(SHOWN, change(true)), Keyboard.addListener(HIDDEN, change(false))];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [isLayoutAnimated]);

  return isShown;
};

/** Makes room for the on-screen keyboard: restyles or hides a component while it is shown. */
export const withKeyboardStyle = <Props extends object>(Component: ComponentType<Props>) => {
  const WithKeyboardStyle = ({
    style,
    styleDuringKeyboardShow,
    hideOnKeyboard,
    children,
    ...props
  }: Omit<Props, keyof KeyboardProps> & KeyboardProps) => {
    const isShown = useKeyboardShown(props.noAnimation);
    if (isShown && hideOnKeyboard) return null;

    return (
      <Component {...(props as unknown as Props)} style={[style, isShown && styleDuringKeyboardShow]}>
        {children}
      </Component>
    );
  };
  return WithKeyboardStyle;
};
