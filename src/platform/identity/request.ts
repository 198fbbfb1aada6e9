import {LATE, within} from '@/utils/within';

import {IdentityError} from './error';

const TIMEOUT = 15_000;

export type Fetch = (url: string, init: RequestInit) => Promise<Response>;

interface Answer {
  ok: boolean;
  headers: Headers;
  /** Empty when the body isn't a JSON record. */
  body: Record<string, unknown>;
}

const parse = (text: string, isRequired: boolean): Answer['body'] => {
  try {
    // Some operations succeed without a word.
    return text ? Object(JSON.parse(text)) : {};
  } catch (error) {
    // A good answer that isn't the service's comes from something in between, such as a hotel's sign-in page.
    if (isRequired) throw error;
    return {};
  }
};

/** Posts a body; whatever keeps the answer away ends as "NetworkError". */
export const post = async (send: Fetch, url: string, type: string, body: string, headers = {}): Promise<Answer> => {
  const answer = await within(TIMEOUT, async (signal): Promise<Answer> => {
    const response = await send(url, {method: 'POST', headers: {'Content-Type': type, ...headers}, body, signal});
    const text = await response.text();
    return {ok: response.ok, headers: response.headers, body: parse(text, response.ok)};
  }).catch((): typeof LATE => LATE);
  if (answer === LATE) throw new IdentityError('NetworkError', 'The identity service gave no answer.');
  return answer;
};
