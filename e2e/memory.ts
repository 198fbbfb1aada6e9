import type {CountryCode} from '../sandbox/countries';
import {PASSWORD} from '../sandbox/seed/accounts';

/** A phone's storage: strings by their keys. */
export type Memory = Record<string, string>;

const post = (url: string, body: object, headers: Record<string, string> = {}) =>
  fetch(url, {
    method: 'POST',
    headers: {'content-type': 'application/json', ...headers},
    body: JSON.stringify(body),
  });

/** The phone of a member who has signed in before. */
export const rememberMember = async (origin: string, country: CountryCode, name = 'bea'): Promise<Memory> => {
  const username = `${name}@sandbox.test`;
  const response = await post(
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
  } = (await response.json()).AuthenticationResult as Record<string, string>;
  return {'@Auth:token': JSON.stringify({idToken, accessToken, refreshToken, username})};
};

/** The phone of a guest who has ordered before. */
export const rememberGuest = async (origin: string, country: CountryCode): Promise<Memory> => {
  const user = {name: 'Gus', email: 'gus@sandbox.test', phone: '+56911112222'};
  const response = await post(`${origin}/${country}/api/v1/users`, {user, address: {}});
  return {'@Auth:guestToken': JSON.stringify(response.headers.get('x-guest-token'))};
};
