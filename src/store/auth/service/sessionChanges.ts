import type {ApiResponse} from '@/platform/http/types';

let changes = 0;

/** Somebody signs in or out. A session that is only renewed stays the same one. */
export const noteSessionChange = (): void => {
  changes += 1;
};

export const countSessionChanges = () => changes;

/** For what the back end knows about the customer: once he has left, the answer is nobody's business any more. */
export const forCurrentSession = async <Data>(request: Promise<ApiResponse<Data>>): Promise<ApiResponse<Data>> => {
  const session = changes;
  const answer = await request;
  return session === changes ? answer : {ok: false, problem: 'SESSION_ENDED'};
};
