import type {ReactNode} from 'react';
import {Pressable} from 'react-native';

import {accessibleNames} from '@/app/components/accessibleNames';
import {OPACITIES} from '@/app/styles';

import {styles} from './styles';

export interface ShowPasswordToggleProps {
  onShowPassword: () => void;
  passwordVisible: boolean;
}

/** What both looks of the eye beside a password share: a press, a name and room for a finger. */
export const PasswordToggle = ({
  onShowPassword,
  passwordVisible,
  children,
}: ShowPasswordToggleProps & {children: ReactNode}) => (
  <Pressable
    accessibilityLabel={passwordVisible ? accessibleNames.hidePassword : accessibleNames.showPassword}
    accessibilityRole="button"
    onPress={onShowPassword}
    style={({pressed}) => [styles.iconButton, pressed && {opacity: OPACITIES.DEFAULT}]}
  >
    {children}
  </Pressable>
);
