import {isIos} from '@/config/device';

import {openWebPage} from './webPage';

/** Opens the dialer with the number. A device that can't make calls shows nothing. */
export const callPhone = (phone: string): Promise<void> => openWebPage(`${isIos ? 'telprompt' : 'tel'}:${phone}`);
