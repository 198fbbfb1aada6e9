// Runs a script of this folder: `node scripts/run.mjs start`. It needs nothing but Node, and first installs the packages
// when they are missing or aren't those of the lock file.
import {spawnSync} from 'node:child_process';
import {existsSync, readFileSync} from 'node:fs';
import {fileURLToPath, pathToFileURL} from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const INSTALLED = 'node_modules/.package-lock.json';

const readPackages = file => JSON.parse(readFileSync(file, 'utf8')).packages;

const isUpToDate = () => {
  if (!existsSync(INSTALLED)) return false;
  const installed = readPackages(INSTALLED);
  // Optional packages are those of other systems too, so they may be missing.
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, {version, optional}]) => !path || (installed[path] ? installed[path].version === version : optional),
  );
};

const install = () => {
  console.log('Installing packages, this takes a minute...');
  // A first installation starts from nothing, a later one only changes what differs.
  const task = existsSync(INSTALLED) ? ['install', '--no-save'] : ['ci'];
  const npm = process.env.npm_execpath;
  const [command, args] = npm ? [process.execPath, [npm, ...task]] : ['npm', task];
  const {status} = spawnSync(command, [...args, '--loglevel=error'], {stdio: 'inherit', shell: !npm});
  if (status !== 0) process.exit(status ?? 1);
};

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Crustline needs Node 20.19 or newer, and this is ${process.versions.node}.`);
  process.exit(1);
}

process.chdir(root);
if (!isUpToDate()) install();

const [script, ...rest] = process.argv.slice(2);
process.argv = [process.argv[0], `${root}scripts/${script}.ts`, ...rest];
await import('tsx');
await import(pathToFileURL(process.argv[1]).href);
