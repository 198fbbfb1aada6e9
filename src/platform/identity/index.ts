export {createIdentityClient} from './client';
export {IdentityError} from './error';
export type {CodeChallenge, HostedSignIn, IdentityProvider, IdentityTokens} from './types';
