const {readdirSync, readFileSync} = require('node:fs');
const path = require('node:path');

const {defineConfig} = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

// Each layer of src may import those below it. Text tables import only the i18n helpers, so any layer may import them.
const texts = ['**/texts.ts', '**/texts.*.ts'];
const above = (target, layers) =>
  layers.map(layer => ({
    target: `./src/${target}/**/!(*.test).{ts,tsx}`,
    from: `./src/${layer}/**/*`,
    except: texts,
    message: `src/${target} is below src/${layer} and can't use it.`,
  }));

// Folders of what only the classic builders use. Whoever changes a pizza needn't read it.
const CLASSIC = [
  'classic',
  'CustomDropdown',
  'MakeYourPizza',
  'ModifyPizza',
  'StepIndicator',
  'TutorialModal',
  'v2/components/CustomPizza',
];

const STORE = path.join(__dirname, 'src/store');

const ACTION_RETURN_TYPE = /\): (Thunk|PlainAction|FetchingAction)\b/;

// A slice's action creators are in its `actions.ts` and, where that is split up, in the modules beside it that return actions.
const actionModulesOf = slice =>
  readdirSync(path.join(STORE, slice))
    .filter(file => /^\w+\.ts$/.test(file))
    .filter(
      file => file === 'actions.ts' || ACTION_RETURN_TYPE.test(readFileSync(path.join(STORE, slice, file), 'utf8')),
    )
    .map(file => `${slice}/${path.basename(file, '.ts')}`);

const slices = readdirSync(STORE, {recursive: true})
  .filter(file => /^\w+[\\/]actions\.ts$/.test(file))
  .map(file => path.dirname(file));

const sliceBoundary = slice => ({
  files: [`src/store/${slice}/**`],
  ignores: ['**/*.test.{ts,tsx}'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: slices
          .filter(other => other !== slice)
          .map(other => ({
            regex: `(\\.\\.|/store)/(${actionModulesOf(other).join('|')})$`,
            allowImportNames: ['actions', 'targets'],
            allowTypeImports: true,
            message:
              "Take another slice's action creators from the thunk's third argument. Action types may be imported.",
          })),
      },
    ],
  },
});

module.exports = defineConfig([
  {ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', 'coverage/**']},
  expo,
  {
    settings: {'react-hooks': {additionalEffectHooks: 'useBeforePaintEffect'}},
    rules: {
      'no-console': ['error', {allow: ['warn', 'error']}],
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling', 'index'],
          pathGroups: [{pattern: '{@,@drawings,@test,@sandbox}/**', group: 'internal'}],
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'always',
          alphabetize: {order: 'asc'},
        },
      ],
      'import/no-cycle': 'error',
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...above('config', ['platform', 'store', 'app']),
            ...above('utils', ['platform', 'store', 'app']),
            ...above('platform', ['store', 'app']),
            ...above('store', ['app']),
            {
              target: './src/app/{components,v2,v3}/**/!(*.test).{ts,tsx}',
              from: './src/app/screens/**/*',
              except: [...texts, '**/Home/components/**'],
              message: 'What a shared component and a screen both need belongs to the shared components.',
            },
            {
              target: './src/**/!(*.test).{ts,tsx}',
              from: './sandbox/**/*',
              message: 'The sandbox stands in for the back end and is never part of the app.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: {parserOptions: {projectService: true}},
    rules: {
      // What nobody waits for is marked with `void`, so that a forgotten `await` stands out.
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', {checksVoidReturn: false}],
      '@typescript-eslint/consistent-type-imports': [
        'error',
        {fixStyle: 'inline-type-imports', disallowTypeAnnotations: false},
      ],
      '@typescript-eslint/no-import-type-side-effects': 'error',
      'no-undef': 'off',
    },
  },
  ...slices.map(sliceBoundary),
  {
    files: ['src/app/**'],
    ignores: [...CLASSIC.map(folder => `src/app/**/${folder}/**`), '**/*.test.{ts,tsx}'],
    rules: {
      // Their screens and the sheet are loaded with `import()`, which this allows.
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [{regex: `/(${CLASSIC.join('|')})(/|$)`, message: 'Only the classic builders use this.'}],
        },
      ],
    },
  },
  {
    files: ['index.ts', 'src/**'],
    ignores: ['src/config/**', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-properties': [
        'error',
        {object: 'process', property: 'env', message: 'Read build values through src/config.'},
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/app/use{Dispatch,Selector}.ts'],
    rules: {
      // Not the TypeScript variant: a later entry replaces a rule's options, and the slice boundaries use that one.
      'no-restricted-imports': [
        'error',
        {name: 'react-redux', importNames: ['useDispatch', 'useSelector'], message: 'Use the typed hook in src/app.'},
      ],
    },
  },
  {
    files: ['jest*.js', '**/*.test.{ts,tsx}', 'test/**', 'e2e/**', 'phones/**'],
    languageOptions: {globals: globals.jest},
  },
  {files: ['**/*.test.{ts,tsx}', 'test/**'], rules: {'@typescript-eslint/no-require-imports': 'off'}},
  // Nothing imports a test, so none closes a cycle. To look for one takes longest from a file that nothing imports.
  {files: ['**/*.test.{ts,tsx}'], rules: {'import/no-cycle': 'off'}},
  {
    files: ['scripts/**', 'sandbox/**', 'e2e/**', 'env/**', '*.config.*'],
    languageOptions: {globals: globals.node},
    rules: {'no-console': 'off'},
  },
]);
