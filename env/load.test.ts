import {sandboxEnvironment} from '../scripts/build';
import {asVariables, OPTIONAL_SETTINGS, REAL_SETTINGS} from '../test/realSettings';

import {countries, loadCountry} from './load';

const loadReal = (settings: Record<string, string>, country = 'pt') => {
  const env = asVariables(settings);
  loadCountry(country, env);
  return env;
};

describe('a sandbox build', () => {
  const ownVariables = {EXPO_PUBLIC_UPDATES_URL: 'https://updates.pizza.test', FIREBASE_FOLDER: '/keys'};
  beforeEach(() => Object.assign(process.env, ownVariables));
  afterEach(() => Object.keys(ownVariables).forEach(name => delete process.env[name]));

  it("gets the sandbox's values, and none of the real ones in the caller's environment", () => {
    const env = sandboxEnvironment('gt');

    loadCountry('gt', env);

    expect(env).toMatchObject(
      asVariables({IDENTITY_URL: '{origin}/gt/identity', CLIENT_ID: 'sandboxgt', COUNTRY_CODE: '+502'}),
    );
    for (const name of Object.keys(ownVariables)) expect(env[name]).toBeUndefined();
  });
});

describe('a real build', () => {
  it.each(countries)('for %s takes the examples of the release guide, and holds nothing of the sandbox', country => {
    const settings = {...REAL_SETTINGS, ...OPTIONAL_SETTINGS, COUNTRY: country};
    const env = loadReal(settings, country);

    expect(env).toMatchObject({...asVariables(settings), EXPO_PUBLIC_COUNTRY_CODE: expect.stringMatching(/^\+/)});
    expect(JSON.stringify(env)).not.toMatch(/sandbox|localhost|\{origin\}|\{host\}|IDENTITY_URL/i);
  });

  it('stops with every setting that its country lacks, and only those', () => {
    const {API_BASE_URL = '', ...lacking} = REAL_SETTINGS;
    const elsewhere = ['BANK_APP_HOSTS', 'DISPATCH_TRACK_URL', 'MERCADO_PAGO_PUBLIC_KEY'];
    const missing = Object.keys(lacking).filter(key => ![...elsewhere, 'COUNTRY'].includes(key));
    let message = '';
    try {
      loadReal({API_BASE_URL, CLIENT_ID: ' ', STORE_ID: ''}, 'cr');
    } catch (error) {
      message = String(error);
    }

    expect([...message.matchAll(/EXPO_PUBLIC_(\w+) is missing/g)].map(([, key]) => key)).toEqual(missing);
  });

  it('has no default country', () => {
    expect(() => loadReal(REAL_SETTINGS, '')).toThrow('COUNTRY is missing');
  });

  it.each([
    ['IDENTITY_URL', 'http://localhost:4100/pt/identity', 'has to be left to the sandbox'],
    ['API_BASE_URL', '{origin}/pt/api', 'has to be an https URL'],
    ['API_BASE_URL', 'https://api.pizza.test?key=a', 'has to be an https URL without a query'],
    ['CLIENT_ID', 'one\ntwo', 'has to be a single line'],
    ['WEB_BASE_URL', 'https://order.pizza.test/app', 'has to be an https URL without a path'],
    ['DOMAIN', 'https://login.pizza.test', 'has to be a host without "https://"'],
    ['SURVEY_URLS', 'https://surveys.pizza.test, surveys.test', 'has to be an https URL without a query, or several'],
    ['ENABLE_GF_TIP', 'yes', 'has to be "true" or "false"'],
    ['BUILD_NUMBER', '5.42', 'has to be a positive integer'],
    ['NEW_RELIC_API_KEY', 'one-for-both', 'has to be one for each platform'],
    ['FACEBOOK_APP_ID', '123', 'needs EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN'],
    ['UPDATES_URL', 'https://updates.pizza.test', 'needs UPDATES_CERTIFICATE'],
    ['SELLIGENT_FILE', 'selligent.json', 'needs FIREBASE_FOLDER'],
  ])('refuses %s=%s', (key, value, reason) => {
    expect(() => loadReal({...REAL_SETTINGS, [key]: value})).toThrow(`${key} ${reason}`);
  });

  it('takes the values as CI systems pass them, in the form that the app compares', () => {
    const pasted = {
      COUNTRY: 'CL\n',
      CLIENT_ID: '"a=b=="',
      WEB_BASE_URL: " 'https://Order.Pizza.test:443/' ",
      DEEP_LINK_HOST: 'Links.Pizza.test/',
      SURVEY_URLS: 'https://Surveys.test/Nps/\r\nhttps://forms.test/,',
      BANK_APP_HOSTS: 'a.test, b.test',
      ENABLE_GF_TIP: 'False',
      SENTRY_DSN: 'https://KEY@reports.test/1',
      // Unset secrets.
      ENABLE_FORNO_POINTS: '',
      BUGSNAG_API_KEY: '$(BUGSNAG_API_KEY)',
      CLARITY_ID: '""',
    };

    expect(loadReal({...REAL_SETTINGS, ...pasted}, pasted.COUNTRY)).toMatchObject(
      asVariables({
        COUNTRY: 'cl',
        CLIENT_ID: 'a=b==',
        WEB_BASE_URL: 'https://order.pizza.test',
        DEEP_LINK_HOST: 'links.pizza.test',
        SURVEY_URLS: 'https://surveys.test/Nps,https://forms.test',
        BANK_APP_HOSTS: 'a.test,b.test',
        ENABLE_GF_TIP: 'false',
        SENTRY_DSN: 'https://KEY@reports.test/1',
        ENABLE_FORNO_POINTS: 'true',
        BUGSNAG_API_KEY: '',
        CLARITY_ID: '',
      }),
    );
  });
});
