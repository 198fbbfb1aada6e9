import {spawn, type ChildProcess, type SpawnOptions} from 'node:child_process';
import {createServer} from 'node:net';

/** The packages' programs, started by Node itself: so they run on every system, without a shell. */
const PROGRAMS = {
  eslint: 'node_modules/eslint/bin/eslint.js',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  playwright: 'node_modules/playwright-core/cli.js',
  prettier: 'node_modules/prettier/bin/prettier.cjs',
  tsc: 'node_modules/typescript/bin/tsc',
};

export type Program = keyof typeof PROGRAMS;

export interface Result {
  ok: boolean;
  output: string;
}

export const startProgram = (program: Program, args: string[], options: SpawnOptions = {}): ChildProcess =>
  spawn(process.execPath, [PROGRAMS[program], ...args], options);

/** Waits for a process to end, with all that it printed where its output is piped. */
export const finish = (child: ChildProcess) =>
  new Promise<Result>((resolve, reject) => {
    const printed: Buffer[] = [];
    child.stdout?.on('data', chunk => printed.push(chunk));
    child.stderr?.on('data', chunk => printed.push(chunk));
    child.on('error', reject);
    child.on('close', code => resolve({ok: code === 0, output: Buffer.concat(printed).toString()}));
  });

export const run = (program: Program, args: string[], env = process.env) =>
  finish(startProgram(program, args, {env, stdio: ['ignore', 'pipe', 'pipe']}));

/** Runs a program that reports to the person at the screen by itself. */
export const runInSight = async (program: Program, args: string[], env = process.env) =>
  (await finish(startProgram(program, args, {env, stdio: ['ignore', 'inherit', 'inherit']}))).ok;

/** Returns a function that runs the tasks given to it in their order, at most `limit` at a time. */
export const limitConcurrency = (limit: number) => {
  const waiting: (() => void)[] = [];
  let running = 0;

  return async <Value>(task: () => Promise<Value>): Promise<Value> => {
    if (running < limit) running += 1;
    else await new Promise<void>(resolve => waiting.push(resolve));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else running -= 1;
    }
  };
};

const isFree = (port: number) =>
  new Promise<boolean>(resolve => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });

export const findBundlerPort = async (port = 8081): Promise<number> =>
  (await isFree(port)) ? port : findBundlerPort(port + 1);
