import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

import type {ForcedResponse} from '../sandbox/country';

import {openApp, sandboxOf} from './app';
import {rememberGuest, rememberMember, type Memory} from './memory';

const SPLASH_LIMIT_MS = 15_000;

const SERVICES = ['api', 'identity', 'maps', 'remote'];

/** How the identity service refuses to renew a session. It doesn't know the back end's error codes. */
const REFUSED_SESSION: Partial<ForcedResponse> = {status: 400, body: {__type: 'NotAuthorizedException'}};

const LOGIN = /continuar como invitado/i;
const MENU = 'Ingresar';
const MENU_OF_CUSTOMER = 'Perfil';

/** Every key that the app stores something under. */
const readKeys = () => {
  const files = readdirSync('src', {recursive: true, encoding: 'utf8'}).filter(name => /(?<!\.test)\.ts$/.test(name));
  const sources = files.map(name => readFileSync(join('src', name), 'utf8'));
  return new Set(sources.flatMap(source => [...source.matchAll(/'(@[A-Z]\w*:\w+)'/g)].map(([, key]) => key!)));
};

/** The phones of a member whose tokens have expired and of a guest. */
const rememberCustomers = async () => {
  const {origin, control} = await sandboxOf('cl');
  await control.options({token_age_s: 4000});
  return {control, member: await rememberMember(origin, 'cl'), guest: await rememberGuest(origin, 'cl')};
};

/** Opens the app and waits until the customer can press the button for their next step. */
const start = async (storage: Memory, nextStep: string | RegExp, isSilent = false) => {
  const {page} = await openApp({path: '/icon.svg', storage});
  // However slow the machine is, this clock can stand still at the limit.
  await page.clock.install();
  await page.goto(new URL('/', page.url()).href);
  if (isSilent) await page.clock.pauseAt((await page.evaluate(() => Date.now())) + SPLASH_LIMIT_MS);
  await page.locator('#splash').waitFor({state: 'detached'});
  await page.clock.resume();
  const pressable = page.getByRole('tab', {name: nextStep}).or(page.getByRole('button', {name: nextStep}));
  await pressable.click({trial: true});
};

it.each<[string, Partial<ForcedResponse>, string | RegExp]>([
  ['closes every connection', {drop: true}, MENU],
  ['refuses every call', {error: 1006}, LOGIN],
  ['stays silent', {delay_ms: 60_000}, MENU],
  ['responds with HTML', {body: '<html>'}, MENU],
  ['responds with data of the wrong shape', {body: [null]}, MENU],
])('starts when the back end %s', async (_name, response, nextStep) => {
  const {control, member, guest} = await rememberCustomers();
  for (const service of SERVICES) {
    const isRefusedSession = service === 'identity' && 'error' in response;
    await control.force({service, times: 0, ...(isRefusedSession ? REFUSED_SESSION : response)});
  }

  const isSilent = 'delay_ms' in response;
  await Promise.all([start({}, MENU, isSilent), start(member, nextStep, isSilent), start(guest, nextStep, isSilent)]);
});

it.each([
  ['broken', '{"half":'],
  ['of the wrong shape', '{}'],
])('starts when everything on the device is %s', async (_name, value) => {
  const {member, guest} = await rememberCustomers();
  const all = Object.fromEntries([...readKeys()].map(key => [key, value]));

  await Promise.all([
    start(all, MENU),
    start({...all, ...member}, MENU_OF_CUSTOMER),
    start({...all, ...guest}, MENU_OF_CUSTOMER),
  ]);
});
