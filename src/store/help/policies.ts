import {buildValue} from '@/config/build';
import {isIberia, isPortugal} from '@/config/country';

/** The privacy policy on the brand's site. */
export const PRIVACY_POLICIES = `${buildValue('WEBSITE_URL')}${isPortugal ? '/politicas' : '/politica-de-privacidad'}`;

/** Consent is opt-in in Spain and Portugal, and given by default elsewhere. */
export const PRIVACY_POLICIES_INITIAL_VALUE = !isIberia;
