import type {HostedSignIn, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {openInAppBrowser, redirectUrl} from '@/platform/inAppBrowser';
import {onLink} from '@/platform/links';

import {cognitoUserPool} from './session';

export const SOCIAL_URL = 'crustline://social';

/** In the order of their buttons. `name` chooses the button's look. */
export const socialTypes = {
  Google: {name: 'Google', provider: 'Google'},
  Facebook: {name: 'Facebook', provider: 'Facebook'},
  Apple: {name: 'Apple', provider: 'SignInWithApple'},
} as const satisfies Record<string, {name: string; provider: IdentityProvider}>;

/** The outcome of a hosted sign-in. Closing the page emits no event. */
type HostedEvent =
  /** The customer is back, and the code is being exchanged for tokens. */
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

/** Handles the hosted page's redirect URL. On some phones it arrives twice, as the page's result and as a link. */
const finish = async (url: string): Promise<void> => {
  const current = visit;
  // Somebody else's link doesn't end the customer's own visit.
  if (!current || !url.startsWith(current.redirectUri) || !url.includes(current.state)) return;
  visit = null;
  announce({event: 'cognitoHostedUI_return'});
  try {
    const session = await cognitoUserPool.finishHostedSignIn(current, url);
    announce({event: 'cognitoHostedUI', session, provider: current.provider});
  } catch {
    announce({event: 'cognitoHostedUI_failure'});
  }
};

/** Called once at start: from then on the app handles the hosted page's redirect links. */
export const initializeIdentityClient = (): void => {
  onLink(finish);
};

const urlOpener = async (url: string, redirectUri: string): Promise<void> => {
  const result = await openInAppBrowser(url, redirectUri);
  if (result) await finish(result);
};

/** Opens the provider's sign-in. The outcome goes to the listeners. */
export const startHostedSignIn = async (provider: IdentityProvider): Promise<void> => {
  try {
    visit = {...(await cognitoUserPool.startHostedSignIn(provider, redirectUrl(SOCIAL_URL))), provider};
    await urlOpener(visit.url, visit.redirectUri);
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
