import {startSandbox} from '../sandbox/server';

import {sandboxEnvironment, type Page} from './build';
import {findBundlerPort, startProgram} from './tools';

// The app for people at work: the sandbox hands the page out, and behind it stands the bundler, so that changes show
// at once and the app finds everything at the page's own address.

const PATIENCE_MS = 60_000;

const country = process.env.COUNTRY ?? 'cl';
const page = (process.argv[2] ?? 'app') as Page;

/** The page as soon as the bundler answers. */
const getPage = async (address: string, deadline = Date.now() + PATIENCE_MS): Promise<string> => {
  try {
    return await (await fetch(address)).text();
  } catch (error) {
    if (Date.now() > deadline) throw error;
    await new Promise(resolve => setTimeout(resolve, 100));
    return getPage(address, deadline);
  }
};

/** Has the app compiled before anybody opens it. */
const compile = async (address: string) => {
  const script = /<script src="([^"]+)"/.exec(await getPage(address))?.[1];
  if (!script) throw new Error('The bundler serves a page without the app.');
  const response = await fetch(new URL(script.replaceAll('&amp;', '&'), address));
  await response.arrayBuffer();
  return response.ok;
};

const main = async () => {
  const env = sandboxEnvironment(country, page);
  // With it, the bundler doesn't look for changes.
  delete env.CI;

  console.log(`Building the ${page} (${country})...`);
  const port = await findBundlerPort();
  const address = `http://localhost:${port}`;
  const bundler = startProgram('expo', ['start', '--port', String(port)], {env, stdio: ['ignore', 'pipe', 'pipe']});
  const sandbox = await startSandbox({app: address});

  let isStopping = false;
  const stop = (exitCode: number) => {
    if (isStopping) return;
    isStopping = true;
    process.exitCode = exitCode;
    bundler.kill();
    void sandbox.close();
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => stop(0));
  // When npm is ended by anything but the keyboard, it doesn't tell.
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && stop(0), 500).unref();

  // What the bundler says about its own start only matters when it fails.
  let said = '';
  let isReady = false;
  const listen = (chunk: Buffer) => (isReady ? process.stdout.write(chunk) : (said += chunk));
  bundler.stdout?.on('data', listen);
  bundler.stderr?.on('data', listen);
  bundler.on('exit', () => {
    if (isStopping) return;
    console.error(`${said}\nThe bundler has ended.`);
    stop(1);
  });

  const isCompiled = await compile(address);
  if (isStopping) return;
  if (!isCompiled) console.log(said);
  isReady = true;
  console.log(`${isCompiled ? `The ${page} is open` : `Mend this, and the ${page} will open`} at ${sandbox.origin}`);
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
