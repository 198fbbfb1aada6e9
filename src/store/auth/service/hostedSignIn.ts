import type {HostedSignIn, IdentityError, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {openInAppBrowser, returnAddress} from '@/platform/inAppBrowser';
import {onLink} from '@/platform/links';

import {cognitoUserPool} from './session';

export const SOCIAL_URL = 'crustline://social';

/** In the order of their buttons. `name` chooses the button's look. */
export const socialTypes = {
  Google: {name: 'Google', provider: 'Google'},
  Facebook: {name: 'Facebook', provider: 'Facebook'},
  Apple: {name: 'Apple', provider: 'SignInWithApple'},
} as const satisfies Record<string, {name: string; provider: IdentityProvider}>;

/** How a visit to the hosted page ended. A page that the customer closed ends without a word. */
export type HostedOutcome =
  {event: 'cognitoHostedUI'; session: IdentityTokens; provider: IdentityProvider} | {event: 'cognitoHostedUI_failure'};

type Listener = (outcome: HostedOutcome) => void;

interface Visit extends HostedSignIn {
  provider: IdentityProvider;
}

const listeners = new Set<Listener>();
let visit: Visit | null = null;

const announce = (outcome: HostedOutcome) => listeners.forEach(listener => listener(outcome));

/** Takes what the hosted page brought back. On some phones it arrives twice, as the page's result and as a link. */
const finish = async (address: string): Promise<void> => {
  const current = visit;
  if (!current || !address.startsWith(current.redirectUri)) return;
  visit = null;
  try {
    const session = await cognitoUserPool.finishHostedSignIn(current, address);
    announce({event: 'cognitoHostedUI', session, provider: current.provider});
  } catch (error) {
    // Somebody else's link doesn't end the customer's own visit.
    if ((error as IdentityError).code === 'InvalidState') visit ??= current;
    else announce({event: 'cognitoHostedUI_failure'});
  }
};

/** Called once at start: from then on the app takes the links with which the hosted page leads back. */
export const initializeIdentityClient = (): void => {
  onLink(finish);
};

const urlOpener = async (address: string, redirectUri: string): Promise<void> => {
  const result = await openInAppBrowser(address, redirectUri);
  if (result) await finish(result);
};

/** Opens the provider's sign-in. How it ends is told to those who listen. */
export const startHostedSignIn = async (provider: IdentityProvider): Promise<void> => {
  visit = {...cognitoUserPool.startHostedSignIn(provider, returnAddress(SOCIAL_URL)), provider};
  try {
    await urlOpener(visit.address, visit.redirectUri);
  } catch {
    announce({event: 'cognitoHostedUI_failure'});
  }
};

export const onHostedSignIn = (listener: Listener) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};
