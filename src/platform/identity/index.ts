export {createIdentityClient} from './client';
export {IdentityError} from './error';
export {preloadProofs} from './loadProofs';
export type {CodeChallenge, HostedSignIn, IdentityProvider, IdentityTokens} from './types';
