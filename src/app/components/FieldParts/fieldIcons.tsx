import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';
import type {IconName} from '@/config/icons';

const icon = (name: IconName) => <Icon color={colors.grey300} name={name} size={20} />;

/** Icons that show what a field is for. Created once, so that an unchanged field doesn't re-render. */
export const fieldIcons = {
  name: icon('person-outline'),
  email: icon('mail-outline'),
  phone: icon('call-outline'),
  birthdate: icon('balloon-outline'),
  idNumber: icon('id-card-outline'),
  apartment: icon('business-outline'),
  note: icon('document-text-outline'),
  password: icon('lock-closed-outline'),
};
