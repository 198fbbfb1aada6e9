import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';

/** Marks what only a request to the help desk can change. Created once, so that an unchanged field doesn't re-render. */
export const lock = <Icon color={colors.grey300} name="lock-closed-outline" size={16} />;
