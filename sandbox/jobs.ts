import {randomUUID} from 'node:crypto';

import {ApiError} from './errors';

interface Job {
  pending: number;
  /** Delays a pending response, for clients that poll without a pause. */
  holdMs: number;
  finish: () => unknown;
}

type JobProgress = {isDone: false; holdMs: number} | {isDone: true; result: unknown};

/** Asynchronous work: the back end returns a token, and the client polls with it for the result. */
export class Jobs {
  private jobs = new Map<string, Job>();

  constructor(private pendingPolls: () => number) {}

  /**
   * `finish` runs on every poll after the pending ones. An error that it throws is the job's outcome; while it returns
   * undefined, the job stays pending.
   */
  start(finish: () => unknown, {holdMs = 0, token = randomUUID()}: {holdMs?: number; token?: string} = {}) {
    this.jobs.set(token, {pending: this.pendingPolls(), holdMs, finish});
    return {token};
  }

  ask(token: string | undefined): JobProgress {
    const job = this.jobs.get(token ?? '');
    if (!job) throw new ApiError(1022);
    if (job.pending > 0) {
      job.pending -= 1;
      return {isDone: false, holdMs: job.holdMs};
    }
    const result = job.finish();
    return result === undefined ? {isDone: false, holdMs: job.holdMs} : {isDone: true, result};
  }

  clear() {
    this.jobs.clear();
  }
}
