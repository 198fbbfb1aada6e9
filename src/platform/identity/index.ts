export {createIdentityClient} from './client';
export type {IdentityClient} from './client';
export {IdentityError} from './error';
export type {CodeChallenge, CodeSignIn, HostedSignIn, IdentityProvider, IdentityTokens} from './types';
