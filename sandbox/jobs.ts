import {randomUUID} from 'node:crypto';

import {ApiError} from './errors';

interface Job {
  pending: number;
  /** For callers who ask again without a pause. */
  holdMs: number;
  finish: () => unknown;
}

type JobProgress = {isDone: false; holdMs: number} | {isDone: true; result: unknown};

/** Work that the back end promises with a token and delivers some requests later. */
export class Jobs {
  private jobs = new Map<string, Job>();

  constructor(private pendingAnswers: () => number) {}

  /** `finish` gives the result each time that it is asked for; a refusal that it throws is the job's outcome. */
  start(finish: () => unknown, {holdMs = 0} = {}) {
    const token = randomUUID();
    this.jobs.set(token, {pending: this.pendingAnswers(), holdMs, finish});
    return {token};
  }

  ask(token: string | undefined): JobProgress {
    const job = this.jobs.get(token ?? '');
    if (!job) throw new ApiError(1022);
    if (job.pending > 0) {
      job.pending -= 1;
      return {isDone: false, holdMs: job.holdMs};
    }
    return {isDone: true, result: job.finish()};
  }

  clear() {
    this.jobs.clear();
  }
}
