import {withApp} from '@test/withApp';

let mockChoice = 'social';
const mockPages: string[] = [];
let mockOnLink: (link: string) => Promise<void>;

// The in-app browser, with a customer who makes one choice on the page.
jest.mock('../../../platform/inAppBrowser', () => ({
  redirectUrl: (url: string) => url,
  openInAppBrowser: async (url: string) => {
    mockPages.push(url);
    if (mockChoice === 'close') return null;
    const response = await fetch(`${url}&choice=${mockChoice}`, {redirect: 'manual'});
    return response.headers.get('location');
  },
}));
jest.mock('../../../platform/links', () => ({
  onLink: (listener: typeof mockOnLink) => {
    mockOnLink = listener;
  },
}));

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
  app.auth.initializeIdentityClient(() => false);
});

afterAll(() => app.close());

it.each([
  [
    'social',
    [
      {event: 'cognitoHostedUI_return'},
      {event: 'cognitoHostedUI', provider: 'SignInWithApple', session: expect.anything()},
    ],
  ],
  ['refuse', [{event: 'cognitoHostedUI_return'}, {event: 'cognitoHostedUI_failure'}]],
  ['close', []],
])('tells once how the visit to the page ended: %s', async (choice, outcomes) => {
  const listener = jest.fn();
  const stop = app.auth.onHostedSignIn(listener);
  mockChoice = choice;
  await app.auth.startHostedSignIn('SignInWithApple');
  await mockOnLink('crustline://social?code=again&state=again');
  stop();
  expect(listener.mock.calls.flat()).toEqual(outcomes);
});

it("accepts the page's redirect as a link, and no other link", async () => {
  const listener = jest.fn();
  const stop = app.auth.onHostedSignIn(listener);
  mockChoice = 'close';
  await app.auth.startHostedSignIn('Google');
  await mockOnLink('crustline://social?code=stolen&state=stranger');
  await mockOnLink('crustline://menu?storeId=11');
  expect(listener).not.toHaveBeenCalled();

  const response = await fetch(`${mockPages.at(-1)}&choice=social`, {redirect: 'manual'});
  await mockOnLink(response.headers.get('location')!);
  const [{session}] = listener.mock.lastCall;
  expect(await app.auth.authService.socialLogin(session)).toMatchObject({
    ok: true,
    data: {email: 'social@sandbox.test'},
  });
  stop();
});
