// Tests get the sandbox's settings: see env/load.js.
process.env.SANDBOX_BUILD = '1';

// Packages that ship untranspiled modules have to pass through Babel.
const compiled = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  'react-navigation',
  '@react-navigation',
  '@sentry/react-native',
  '@microsoft',
  'standard-navigation',
  'redux',
  'reselect',
  'react-redux',
  '@noble',
  'marked',
  'htmlparser2',
  'dom(handler|utils|-serializer|elementtype)',
  'entities',
];

const drawings = {'\\.svg$': './scripts/drawingTransformer.js'};

const shared = {
  testRunner: '<rootDir>/test/runner.js',
  setupFilesAfterEnv: ['<rootDir>/test/noWarnings.ts'],
  transform: drawings,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@drawings/(.*)$': '<rootDir>/assets/drawings/$1',
    '^@(test|sandbox)/(.*)$': '<rootDir>/$1/$2',
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(${compiled.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

// Tests that need no phone: the browser variants of the device modules, in plain Node.
const node = {
  ...shared,
  testEnvironment: 'node',
  setupFiles: ['./test/setup.node.js'],
  moduleNameMapper: {...shared.moduleNameMapper, '^react-native$': 'react-native-web'},
  transform: {
    ...drawings,
    '\\.[jt]sx?$': [
      'babel-jest',
      {caller: {name: 'metro', bundler: 'metro', platform: 'web'}, plugins: ['./test/inlineImports']},
    ],
  },
};

const phone = platform => ({
  ...shared,
  preset: `jest-expo/${platform}`,
  setupFiles: ['./test/setup.phone.js'],
  transform: {
    ...drawings,
    '\\.[jt]sx?$': [
      'babel-jest',
      {caller: {name: 'metro', bundler: 'jest', platform, engine: 'hermes'}, plugins: ['./test/inlineImports']},
    ],
  },
});

// The whole app with one platform's modules, against the sandbox. `x.ios.test.ts` runs only on iOS, and so on.
const wholeApp = platform => ({
  ...phone(platform),
  displayName: platform,
  testMatch: ['<rootDir>/phones/**/*.test.ts?(x)'],
  testPathIgnorePatterns: [platform === 'ios' ? '\\.android\\.test\\.' : '\\.ios\\.test\\.'],
});

module.exports = {
  // Only ends what hangs. On a busy machine, the first test of a file compiles the app for minutes.
  testTimeout: 300_000,
  projects: [
    {
      ...phone('ios'),
      displayName: 'phone',
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
      testPathIgnorePatterns: ['/node_modules/', '\\.node\\.test\\.'],
    },
    wholeApp('ios'),
    wholeApp('android'),
    {
      ...node,
      displayName: 'node',
      testMatch: ['<rootDir>/src/**/*.node.test.ts', '<rootDir>/{env,sandbox,scripts}/**/*.test.ts'],
    },
    {
      ...node,
      displayName: 'browser',
      globalSetup: './e2e/setup.ts',
      testMatch: ['<rootDir>/e2e/**/*.test.ts'],
    },
  ],
};
