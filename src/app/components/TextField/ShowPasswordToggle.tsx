import Ionicons from '@expo/vector-icons/Ionicons';

import {PasswordToggle, type ShowPasswordToggleProps} from '@/app/components/FieldParts';
import {colors} from '@/app/styles';

export const ShowPasswordToggle = (props: ShowPasswordToggleProps) => (
  <PasswordToggle {...props}>
    <Ionicons color={colors.grey300} name={props.passwordVisible ? 'eye-outline' : 'eye-off-outline'} size={20} />
  </PasswordToggle>
);
