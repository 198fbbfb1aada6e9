import {startSandbox} from '../sandbox/server';

import {sandboxEnvironment, type Page} from './build';
import {findBundlerPort, startProgram} from './tools';

// The development server. The sandbox proxies the bundler, so changes show at once and the app reaches the back end at
// the page's own origin.

const PATIENCE_MS = 60_000;

const country = process.env.COUNTRY ?? 'cl';
const page = (process.argv[2] ?? 'app') as Page;

/** Fetches the page, retrying until the bundler responds. */
const getPage = async (url: string, deadline = Date.now() + PATIENCE_MS): Promise<string> => {
  try {
    return await (await fetch(url)).text();
  } catch (error) {
    if (Date.now() > deadline) throw error;
    await new Promise(resolve => setTimeout(resolve, 100));
    return getPage(url, deadline);
  }
};

/** Compiles the app before anybody opens it. */
const compile = async (url: string) => {
  const script = /<script src="([^"]+)"/.exec(await getPage(url))?.[1];
  if (!script) throw new Error('The bundler serves a page without the app.');
  const response = await fetch(new URL(script.replaceAll('&amp;', '&'), url));
  await response.arrayBuffer();
  return response.ok;
};

const main = async () => {
  const env = sandboxEnvironment(country, page);
  // With it, the bundler doesn't look for changes.
  delete env.CI;

  console.log(`Building the ${page} (${country})...`);
  const port = await findBundlerPort();
  const url = `http://localhost:${port}`;
  const bundler = startProgram('expo', ['start', '--port', String(port)], {env, stdio: ['ignore', 'pipe', 'pipe']});
  const sandbox = await startSandbox({app: url});

  let isStopping = false;
  const stop = (exitCode: number) => {
    if (isStopping) return;
    isStopping = true;
    process.exitCode = exitCode;
    bundler.kill();
    void sandbox.close();
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => stop(0));
  // npm forwards no signal when it is killed by anything but the keyboard.
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && stop(0), 500).unref();

  // The bundler's start-up output only matters when it fails.
  let output = '';
  let isReady = false;
  const listen = (chunk: Buffer) => (isReady ? process.stdout.write(chunk) : (output += chunk));
  bundler.stdout?.on('data', listen);
  bundler.stderr?.on('data', listen);
  bundler.on('exit', () => {
    if (isStopping) return;
    console.error(`${output}\nThe bundler has ended.`);
    stop(1);
  });

  const isCompiled = await compile(url);
  if (isStopping) return;
  if (!isCompiled) console.log(output);
  isReady = true;
  console.log(`${isCompiled ? `The ${page} is open` : `Fix this, and the ${page} will open`} at ${sandbox.origin}`);
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
