import type {ApiResponse} from '../http/types';

const INTERVAL = 1000;
const DEADLINE = 25000;

type FollowUp<Argument, Result> = (argument: Argument) => Promise<ApiResponse<Result>>;

export const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

interface PollOptions {
  /** The pause after each response; null for none. */
  interval?: number | null;
  deadline?: number;
  keepEmpty?: boolean;
  isPending?: (response: ApiResponse) => boolean;
}

/** Repeats a request while it is pending, by default while it responds with 204. */
export const singlePoll = async <Argument, Result>(
  followUp: FollowUp<Argument, Result>,
  argument: Argument,
  {
    interval = INTERVAL,
    deadline = DEADLINE,
    keepEmpty = true,
    isPending = ({status}) => status === 204,
  }: PollOptions = {},
): Promise<ApiResponse<Result>> => {
  const end = Date.now() + deadline;
  for (;;) {
    const pending = followUp(argument);
    try {
      const response = await pending;
      if (!isPending(response) || Date.now() >= end) {
        const isEmpty = response.data === undefined || response.data === null;
        return isEmpty && !keepEmpty ? ({ok: false} as ApiResponse<Result>) : response;
      }
    } catch (error) {
      // This has no `ok`, so callers treat it as a failed response.
      return error as ApiResponse<Result>;
    }
    await wait(interval ?? 0);
  }
};

/**
 * Polls a back-end job: once the request that starts it succeeds, repeats the follow-up while it responds with 204.
 * Without `keepEmpty`, a final response without data counts as a failure.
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
  return singlePoll(followUp, started.data as First, {interval, deadline, keepEmpty});
};
