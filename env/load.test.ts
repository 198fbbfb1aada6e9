import {sandboxEnvironment} from '../scripts/build';
import {asVariables, REAL_SETTINGS} from '../test/realSettings';

import {countries, loadCountry} from './load';

const loadReal = (settings: Record<string, string>, {country = 'pt', isNative = false} = {}) => {
  const env = asVariables(settings);
  loadCountry(country, {env, isNative});
  return env;
};

describe('a sandbox build', () => {
  afterEach(() => delete process.env.EXPO_PUBLIC_UPDATES_URL);

  it("gets the sandbox's values, and none of the real ones in the caller's environment", () => {
    process.env.EXPO_PUBLIC_UPDATES_URL = 'https://updates.pizza.test';
    const env = sandboxEnvironment('gt');

    loadCountry('gt', {env, isNative: true});

    expect(env).toMatchObject(
      asVariables({IDENTITY_URL: '{origin}/gt/identity', CLIENT_ID: 'sandboxgt', COUNTRY_CODE: '+502'}),
    );
    expect(env.EXPO_PUBLIC_UPDATES_URL).toBeUndefined();
  });
});

describe('a real build', () => {
  it.each(countries)('for %s holds nothing of the sandbox', country => {
    const env = loadReal(REAL_SETTINGS, {country});

    expect(env).toMatchObject({...asVariables(REAL_SETTINGS), EXPO_PUBLIC_COUNTRY_CODE: expect.stringMatching(/^\+/)});
    expect(JSON.stringify(env)).not.toMatch(/sandbox|localhost|\{origin\}|\{host\}|\.example|IDENTITY_URL/i);
  });

  it('stops with every setting that it lacks, and only those', () => {
    const {API_BASE_URL, USER_POOL_ID, DOMAIN, BANK_APP_HOSTS, ...lacking} = REAL_SETTINGS;
    const load = () => loadReal({API_BASE_URL, USER_POOL_ID, DOMAIN, BANK_APP_HOSTS, CLIENT_ID: ' '}, {country: 'cr'});

    for (const key of Object.keys(lacking)) expect(load).toThrow(`EXPO_PUBLIC_${key} is missing`);
    expect(load).not.toThrow(/API_BASE_URL|USER_POOL_ID|DOMAIN|IDENTITY_URL|BUILD_NUMBER/);
  });

  it.each([
    ['SINPE_MOVIL_PHONE', 'cr'],
    ['BANK_APP_HOSTS', 'cl'],
  ])('needs %s only for %s', (key, country) => {
    const settings = {...REAL_SETTINGS, [key]: ''};

    expect(() => loadReal(settings)).not.toThrow();
    expect(() => loadReal(settings, {country})).toThrow(`${key} is missing`);
  });

  it('has no default country', () => {
    expect(() => loadReal(REAL_SETTINGS, {country: ''})).toThrow('COUNTRY is missing');
  });

  it('needs an id and a build number for a native project', () => {
    expect(() => loadReal(REAL_SETTINGS, {isNative: true})).toThrow(/APPLICATION_ID is missing\n.*BUILD_NUMBER is/);
  });

  it.each([
    ['IDENTITY_URL', 'http://localhost:4100/pt/identity', 'points at the sandbox'],
    ['API_BASE_URL', '{origin}/pt/api', 'points at the sandbox'],
    ['DOMAIN', '127.0.0.1:4100/pt/identity', 'points at the sandbox'],
    ['BUILD_NUMBER', '5.42', 'must be a positive integer'],
    ['NEW_RELIC_API_KEY', 'one-for-both', 'differs by platform'],
    ['FACEBOOK_APP_ID', '123', 'needs FACEBOOK_CLIENT_TOKEN'],
  ])('refuses %s=%s', (key, value, reason) => {
    expect(() => loadReal({...REAL_SETTINGS, [key]: value})).toThrow(`${key} ${reason}`);
  });
});
