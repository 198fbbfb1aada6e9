import {PasswordToggle, type ShowPasswordToggleProps} from '@/app/components/FieldParts';
import IconVisibility from '@drawings/ic_visibility.svg';
import IconVisibilityOff from '@drawings/ic_visibility_off.svg';

export const ShowPasswordToggle = (props: ShowPasswordToggleProps) => (
  <PasswordToggle {...props}>
    {props.passwordVisible ? <IconVisibility size={20} /> : <IconVisibilityOff size={20} />}
  </PasswordToggle>
);
