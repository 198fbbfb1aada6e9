import type {Result} from './tools';

/** The names of the checks that have failed. */
export const failures: string[] = [];

/** Checks run in parallel, so each prints one line when it ends, and its output only if it fails. */
export const check = async (name: string, work: Promise<Result>) => {
  const startedAt = Date.now();
  const {ok, output} = await work.catch((error: Error) => ({ok: false, output: error.message}));
  console.log(`${ok ? '✓' : '✗'} ${name} (${Math.round((Date.now() - startedAt) / 1000)} s)`);
  if (ok) return true;
  failures.push(name);
  console.log(output.trim());
  return false;
};
