import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';
import type {IconName} from '@/config/icons';

const icon = (name: IconName) => <Icon color={colors.grey300} name={name} size={20} />;

/** Tell what a field asks for. They are made once, so that a field at rest isn't drawn again. */
export const fieldIcons = {
  name: icon('person-outline'),
  email: icon('mail-outline'),
  phone: icon('call-outline'),
  birthdate: icon('balloon-outline'),
  password: icon('lock-closed-outline'),
};
