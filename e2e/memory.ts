import type {CountryCode} from '../sandbox/countries';
import {PASSWORD} from '../sandbox/seed/accounts';

/** What a phone remembers: stored texts by their keys. */
export type Memory = Record<string, string>;

const post = (address: string, body: object, headers: Record<string, string> = {}) =>
  fetch(address, {
    method: 'POST',
    headers: {'content-type': 'application/json', ...headers},
    body: JSON.stringify(body),
  });

/** The phone of a member who has signed in before. */
export const rememberMember = async (origin: string, country: CountryCode, name = 'bea'): Promise<Memory> => {
  const username = `${name}@sandbox.test`;
  const answer = await post(
    `${origin}/${country}/identity/`,
    {
      AuthFlow: 'USER_PASSWORD_AUTH',
      ClientId: `sandbox${country}`,
      AuthParameters: {USERNAME: username, PASSWORD},
    },
    {'content-type': 'application/x-amz-json-1.1', 'x-amz-target': 'AWSCognitoIdentityProviderService.InitiateAuth'},
  );
  const {
    IdToken: idToken,
    AccessToken: accessToken,
    RefreshToken: refreshToken,
  } = (await answer.json()).AuthenticationResult as Record<string, string>;
  return {'@Auth:token': JSON.stringify({idToken, accessToken, refreshToken, username})};
};

/** The phone of a guest who has ordered before. */
export const rememberGuest = async (origin: string, country: CountryCode): Promise<Memory> => {
  const user = {name: 'Gus', email: 'gus@sandbox.test', phone: '+56911112222'};
  const answer = await post(`${origin}/${country}/api/v1/users`, {user, address: {}});
  return {'@Auth:guestToken': JSON.stringify(answer.headers.get('x-guest-token'))};
};
