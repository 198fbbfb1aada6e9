import {strings} from '@/app/screens/Home/screens/CrossSelling/texts';

/** The option that leaves an optional step empty. It is preselected, so that nobody pays for what they didn't choose. */
export const NO_THANKS = {id: -1, name: strings.NO_THANK()};
