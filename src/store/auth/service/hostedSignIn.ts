import type {HostedSignIn, IdentityProvider, IdentityTokens} from '@/platform/identity';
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

/** What becomes of a visit to the hosted page. One that the customer closed ends without a word. */
type HostedEvent =
  /** The customer is back, and his session is on its way. */
  | {event: 'cognitoHostedUI_return'}
  | {event: 'cognitoHostedUI'; session: IdentityTokens; provider: IdentityProvider}
  | {event: 'cognitoHostedUI_failure'};

type Listener = (event: HostedEvent) => void;

interface Visit extends HostedSignIn {
  provider: IdentityProvider;
}

const listeners = new Set<Listener>();
let visit: Visit | null = null;

const announce = (event: HostedEvent) => listeners.forEach(listener => listener(event));

/** Takes what the hosted page brought back. On some phones it arrives twice, as the page's result and as a link. */
const finish = async (address: string): Promise<void> => {
  const current = visit;
  // Somebody else's link doesn't end the customer's own visit.
  if (!current || !address.startsWith(current.redirectUri) || !address.includes(current.state)) return;
  visit = null;
  announce({event: 'cognitoHostedUI_return'});
  try {
    const session = await cognitoUserPool.finishHostedSignIn(current, address);
    announce({event: 'cognitoHostedUI', session, provider: current.provider});
  } catch {
    announce({event: 'cognitoHostedUI_failure'});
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
