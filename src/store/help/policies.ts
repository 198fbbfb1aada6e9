import {buildValue} from '@/config/build';
import {isIberia, isPortugal} from '@/config/country';

/** The page of the brand's site that tells what becomes of the customer's data. */
export const PRIVACY_POLICIES = `${buildValue('WEBSITE_URL')}${isPortugal ? '/politicas' : '/politica-de-privacidad'}`;

/** In Spain and Portugal the customer has to give the consent, elsewhere it begins as given. */
export const PRIVACY_POLICIES_INITIAL_VALUE = !isIberia;
