import {IdentityError} from './error';
import {createHostedPages} from './hosted';
import {type Fetch, post} from './request';
import {startProof} from './srp';
import type {CodeChallenge, CodeSignIn, IdentityTokens} from './types';

interface IdentityClientOptions {
  /** Overrides the URL of both the public service and the hosted page. */
  url?: string;
  /** Host of the hosted sign-in page. */
  domain?: string;
  clientId: string;
  userPoolId: string;
  region: string;
  fetch?: Fetch;
}

interface AuthResponse {
  AuthenticationResult?: {IdToken: string; AccessToken: string; RefreshToken?: string};
  ChallengeName?: string;
  ChallengeParameters?: Record<string, string>;
  Session?: string;
}

/** Where a code was sent, as the pool reports it. */
interface CodeDelivery {
  CodeDeliveryDetails?: {AttributeName: string; DeliveryMedium: string; Destination: string};
}

const PHONE = {AttributeName: 'phone_number'};

const readTokens = ({AuthenticationResult, ChallengeName}: AuthResponse, oldRefreshToken = ''): IdentityTokens => {
  if (!AuthenticationResult)
    throw new IdentityError(
      ChallengeName ?? 'UnknownError',
      'The pool sent a challenge that the app does not support.',
    );
  const {IdToken, AccessToken, RefreshToken = oldRefreshToken} = AuthenticationResult;
  return {idToken: IdToken, accessToken: AccessToken, refreshToken: RefreshToken};
};

const readCodeSignIn = (response: AuthResponse, username: string): CodeSignIn => {
  const {ChallengeName, ChallengeParameters: parameters = {}, Session: session = ''} = response;
  return ChallengeName === 'CUSTOM_CHALLENGE'
    ? {challenge: {username: parameters.USERNAME ?? username, session, parameters}}
    : {tokens: readTokens(response)};
};

const readProof = <Proof>(prove: () => Proof): Proof => {
  try {
    return prove();
  } catch (error) {
    throw new IdentityError('UnknownError', `The pool's challenge is invalid: ${error}`);
  }
};

/**
 * The operations of a user pool. The client is stateless: the caller tracks who is signed in and stores the tokens. A
 * failure is always an `IdentityError`.
 */
export const createIdentityClient = ({
  url,
  domain,
  clientId,
  userPoolId,
  region,
  fetch: given,
}: IdentityClientOptions) => {
  const send: Fetch = given ?? ((input, init) => fetch(input, init));
  const ownUrl = url?.replace(/\/$/, '');
  const serviceUrl = `${ownUrl || `https://cognito-idp.${region}.amazonaws.com`}/`;
  const poolName = userPoolId.slice(userPoolId.indexOf('_') + 1);

  const call = async <Result = object>(operation: string, input: object): Promise<Result> => {
    const {ok, headers, body} = await post(send, serviceUrl, 'application/x-amz-json-1.1', JSON.stringify(input), {
      'X-Amz-Target': `AWSCognitoIdentityProviderService.${operation}`,
    });
    if (ok) return body as Result;
    const name = String(body.__type ?? headers.get('x-amzn-errortype') ?? 'UnknownError');
    // The name can come between a namespace and a URL: "service#Name:https://...".
    const code = name.split(':')[0]!.split('#').pop()!;
    throw new IdentityError(code, String(body.message ?? body.Message ?? code));
  };

  const callAsApp = <Result = object>(operation: string, input: object) =>
    call<Result>(operation, {ClientId: clientId, ...input});

  const initiate = (AuthFlow: string, AuthParameters: object) =>
    callAsApp<AuthResponse>('InitiateAuth', {AuthFlow, AuthParameters});

  const respond = (ChallengeName: string, Session: string | undefined, ChallengeResponses: object) =>
    callAsApp<AuthResponse>('RespondToAuthChallenge', {ChallengeName, Session, ChallengeResponses});

  return {
    signIn: async (username: string, password: string): Promise<IdentityTokens> => {
      const {publicKey, prove} = startProof();
      const question = await initiate('USER_SRP_AUTH', {USERNAME: username, SRP_A: publicKey});
      const {ChallengeName, ChallengeParameters: parameters = {}, Session} = question;
      if (ChallengeName !== 'PASSWORD_VERIFIER') return readTokens(question);

      const {USER_ID_FOR_SRP: userId = username, SALT: salt = '', SRP_B: serverKey = ''} = parameters;
      const {SECRET_BLOCK: secretBlock = ''} = parameters;
      const {timestamp, signature} = readProof(() => prove(password, {poolName, userId, salt, serverKey, secretBlock}));
      const response = await respond('PASSWORD_VERIFIER', Session, {
        USERNAME: userId,
        PASSWORD_CLAIM_SECRET_BLOCK: secretBlock,
        TIMESTAMP: timestamp,
        PASSWORD_CLAIM_SIGNATURE: signature,
      });
      return readTokens(response);
    },

    /** Has the pool send a code, which `submitCode` then takes. */
    startCodeSignIn: async (username: string): Promise<CodeSignIn> =>
      readCodeSignIn(await initiate('CUSTOM_AUTH', {USERNAME: username}), username),

    /** A wrong code leads to a new challenge, which takes the next try. */
    submitCode: async ({username, session}: CodeChallenge, code: string): Promise<CodeSignIn> =>
      readCodeSignIn(await respond('CUSTOM_CHALLENGE', session, {USERNAME: username, ANSWER: code}), username),

    refresh: async (refreshToken: string): Promise<IdentityTokens> =>
      readTokens(await initiate('REFRESH_TOKEN_AUTH', {REFRESH_TOKEN: refreshToken}), refreshToken),

    /** The alias (the e-mail) is taken over even when another account holds it. */
    confirmSignUp: (username: string, code: string) =>
      callAsApp('ConfirmSignUp', {Username: username, ConfirmationCode: code, ForceAliasCreation: true}),

    resendSignUpCode: (username: string) => callAsApp<CodeDelivery>('ResendConfirmationCode', {Username: username}),

    recoverPassword: (username: string) => callAsApp<CodeDelivery>('ForgotPassword', {Username: username}),

    setNewPassword: ({username, code, password}: {username: string; code: string; password: string}) =>
      callAsApp('ConfirmForgotPassword', {Username: username, ConfirmationCode: code, Password: password}),

    changePassword: (accessToken: string, {oldPassword, newPassword}: {oldPassword: string; newPassword: string}) =>
      call('ChangePassword', {AccessToken: accessToken, PreviousPassword: oldPassword, ProposedPassword: newPassword}),

    sendPhoneCode: (accessToken: string) =>
      call<CodeDelivery>('GetUserAttributeVerificationCode', {AccessToken: accessToken, ...PHONE}),

    verifyPhone: (accessToken: string, code: string) =>
      call('VerifyUserAttribute', {AccessToken: accessToken, Code: code, ...PHONE}),

    /** Ends this device's sign-in. */
    signOut: (refreshToken: string) => callAsApp('RevokeToken', {Token: refreshToken}),

    ...createHostedPages({url: ownUrl || `https://${domain}`, clientId, send}),
  };
};
