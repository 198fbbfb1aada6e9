/*
 * Answers polls for a job, found by the token in the x-job-authorization header: with its result
 * once it is done, otherwise with an empty 204 after a wait of holdMs.
 */
import {setTimeout as wait} from 'node:timers/promises';

import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';

export const jobRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    for (const path of ['/users_job', '/orders_job'])
      app.get(path, async (request, reply) => {
        const progress = country.jobs.ask(request.headers['x-job-authorization']?.toString());
        if (progress.isDone) return progress.result;
        // With ref: false, a poll being held doesn't by itself keep the process running.
        await wait(progress.holdMs, undefined, {ref: false});
        return reply.code(204).send();
      });
  };
