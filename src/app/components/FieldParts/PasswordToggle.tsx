import type {ReactNode} from 'react';

import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';

import {styles} from './styles';

export interface ShowPasswordToggleProps {
  onShowPassword: () => void;
  passwordVisible: boolean;
}

/** What both styles of the password's eye button share: the press handler, the label and the touch target. */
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
