import type {ReactNode} from 'react';

import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';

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
  <Touchable
    accessibilityLabel={passwordVisible ? accessibleNames.hidePassword : accessibleNames.showPassword}
    onPress={onShowPassword}
    style={styles.iconButton}
  >
    {children}
  </Touchable>
);
