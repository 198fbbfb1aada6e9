import {LATE, within} from '@/utils/within';

import {IdentityError} from './error';

const TIMEOUT = 15_000;

export type Fetch = (url: string, init: RequestInit) => Promise<Response>;

interface ParsedResponse {
  ok: boolean;
  headers: Headers;
  /** Empty when the body isn't a JSON object. */
  body: Record<string, unknown>;
}

const parse = (text: string, isRequired: boolean): ParsedResponse['body'] => {
  try {
    // Some operations succeed with an empty body.
    return text ? Object(JSON.parse(text)) : {};
  } catch (error) {
    // A successful response that isn't the service's comes from something in between, such as a captive portal.
    if (isRequired) throw error;
    return {};
  }
};

/** Posts a body. Any failure to get a response becomes a "NetworkError". */
export const post = async (
  send: Fetch,
  url: string,
  type: string,
  body: string,
  headers = {},
): Promise<ParsedResponse> => {
  const result = await within(TIMEOUT, async (signal): Promise<ParsedResponse> => {
    const response = await send(url, {method: 'POST', headers: {'Content-Type': type, ...headers}, body, signal});
    const text = await response.text();
    return {ok: response.ok, headers: response.headers, body: parse(text, response.ok)};
  }).catch((): typeof LATE => LATE);
  if (result === LATE) throw new IdentityError('NetworkError', 'The identity service did not respond.');
  return result;
};
