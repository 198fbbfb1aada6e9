import type {ApiResponse} from '../http/types';

const INTERVAL = 1000;
const DEADLINE = 25000;

type FollowUp<Argument, Result> = (argument: Argument) => Promise<ApiResponse<Result>>;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

const repeat = async <Argument, Result>(
  followUp: FollowUp<Argument, Result>,
  argument: Argument,
  interval: number | null,
  deadline: number,
  keepEmpty: boolean,
): Promise<ApiResponse<Result>> => {
  const end = Date.now() + deadline;
  for (;;) {
    const pending = followUp(argument);
    try {
      const answer = await pending;
      if (answer.status !== 204 || Date.now() >= end) {
        const isEmpty = answer.data === undefined || answer.data === null;
        return isEmpty && !keepEmpty ? ({ok: false} as ApiResponse<Result>) : answer;
      }
    } catch (error) {
      // Callers look for `ok` and find none, so this counts as a failed answer.
      return error as ApiResponse<Result>;
    }
    await wait(interval ?? 0);
  }
};

/**
 * Follows a back-end job: once the request that starts it has succeeded, repeats the follow-up while that answers 204.
 * Without `keepEmpty`, a last answer without data counts as a failure.
 */
export const poll = async <First, Result = First>(
  first: Promise<ApiResponse<First>>,
  followUp?: FollowUp<First, Result>,
  interval: number | null = INTERVAL,
  deadline = DEADLINE,
  keepEmpty = true,
): Promise<ApiResponse<First | Result>> => {
  const started = await first;
  if (!started.ok || !followUp) return started;
  return repeat(followUp, started.data as First, interval, deadline, keepEmpty);
};

/** Repeats a request while it answers 204. */
export const singlePoll = async <Argument, Result>(
  request: FollowUp<Argument, Result>,
  argument: Argument,
  interval: number | null = INTERVAL,
  deadline = DEADLINE,
) => repeat(request, argument, interval, deadline, true);
