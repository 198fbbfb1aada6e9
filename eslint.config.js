const {defineConfig} = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

// Each floor of src may use those below it. Tables of texts import nothing but the text machinery, so anybody may read them.
const texts = ['**/texts.ts', '**/texts.*.ts'];
const above = (target, floors) =>
  floors.map(floor => ({
    target: `./src/${target}/**/!(*.test).{ts,tsx}`,
    from: `./src/${floor}/**/*`,
    except: texts,
    message: `src/${target} stands below src/${floor} and can't use it.`,
  }));

module.exports = defineConfig([
  {ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', 'coverage/**']},
  expo,
  {
    rules: {
      'no-console': ['error', {allow: ['warn', 'error']}],
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling', 'index'],
          pathGroups: [{pattern: '{@,@drawings}/**', group: 'internal'}],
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
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/consistent-type-imports': [
        'error',
        {fixStyle: 'inline-type-imports', disallowTypeAnnotations: false},
      ],
      '@typescript-eslint/no-import-type-side-effects': 'error',
      'no-undef': 'off',
    },
  },
  {files: ['jest*.js', '**/*.test.{ts,tsx}', 'test/**', 'e2e/**'], languageOptions: {globals: globals.jest}},
  {files: ['**/*.test.{ts,tsx}', 'test/**'], rules: {'@typescript-eslint/no-require-imports': 'off'}},
  {
    files: ['scripts/**', 'sandbox/**', 'e2e/**', 'env/**', '*.config.*'],
    languageOptions: {globals: globals.node},
    rules: {'no-console': 'off'},
  },
]);
