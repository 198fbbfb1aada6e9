import {sha256} from '@noble/hashes/sha2.js';
import {utf8ToBytes} from '@noble/hashes/utils.js';

import {toBase64Url} from './encoding';

export {startProof} from './srp';

/** What the hosted page is told in place of the verifier (PKCE). */
export const toCodeChallenge = (verifier: string) => toBase64Url(sha256(utf8ToBytes(verifier)));
