import {PasswordToggle, type ShowPasswordToggleProps} from '@/app/components/FieldParts';
import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';

export const ShowPasswordToggle = (props: ShowPasswordToggleProps) => (
  <PasswordToggle {...props}>
    <Icon color={colors.grey300} name={props.passwordVisible ? 'eye-outline' : 'eye-off-outline'} size={20} />
  </PasswordToggle>
);
