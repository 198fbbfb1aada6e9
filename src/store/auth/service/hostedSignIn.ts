import type {HostedSignIn, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {openInAppBrowser, redirectUrl} from '@/platform/inAppBrowser';
import {onLink} from '@/platform/links';
import {secureStorage} from '@/platform/secureStorage';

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

type Visit = Omit<HostedSignIn, 'url'> & {provider: IdentityProvider};

const VISIT = '@Auth:hostedSignIn';

const listeners = new Set<Listener>();
let visit: Visit | null = null;
/** Resolves once the visit of an earlier start is known: Android may end the app while the page is open. */
let restored: Promise<void> | undefined;
/** The redirect URL, until the sign-in screen has opened for it. */
let waiting: string | null = null;
let openSignIn = () => false;

const announce = (event: HostedEvent) => listeners.forEach(listener => listener(event));

const setVisit = (next: Visit | null) => {
  visit = next;
  if (next) void secureStorage.set(VISIT, next);
  else void secureStorage.remove(VISIT);
};

/** Handles the hosted page's redirect URL. On some phones it arrives twice, as the page's result and as a link. */
export const finishHostedSignIn = async (url: string): Promise<void> => {
  await restored;
  const current = visit;
  // Somebody else's link doesn't end the customer's own visit.
  if (!current || !url.startsWith(current.redirectUri) || !url.includes(current.state)) return;
  if (!listeners.size && (waiting || openSignIn())) {
    waiting = url;
    return;
  }
  setVisit(null);
  announce({event: 'cognitoHostedUI_return'});
  try {
    const session = await cognitoUserPool.finishHostedSignIn(current, url);
    announce({event: 'cognitoHostedUI', session, provider: current.provider});
  } catch {
    announce({event: 'cognitoHostedUI_failure'});
  }
};

/**
 * Called once at start: from then on the app handles the hosted page's redirect links. `open` shows the sign-in screen to
 * a customer who comes back to another one, and returns whether it did.
 */
export const initializeIdentityClient = (open: typeof openSignIn): void => {
  openSignIn = open;
  restored = secureStorage.get<Visit>(VISIT).then(stored => {
    visit ??= stored;
  });
  onLink(finishHostedSignIn);
};

const urlOpener = async (url: string, redirectUri: string): Promise<void> => {
  const result = await openInAppBrowser(url, redirectUri);
  if (result) await finishHostedSignIn(result);
};

/** Opens the provider's sign-in. The outcome goes to the listeners. */
export const startHostedSignIn = async (provider: IdentityProvider): Promise<void> => {
  try {
    const {url, ...started} = await cognitoUserPool.startHostedSignIn(provider, redirectUrl(SOCIAL_URL));
    setVisit({...started, provider});
    await urlOpener(url, started.redirectUri);
  } catch {
    announce({event: 'cognitoHostedUI_failure'});
  }
};

export const onHostedSignIn = (listener: Listener) => {
  listeners.add(listener);
  if (waiting) void finishHostedSignIn(waiting);
  waiting = null;
  return () => {
    listeners.delete(listener);
  };
};
