import {isLowerVersion} from './versions';

it.each([
  ['5.42.1', '5.43', true],
  ['5.9', '5.10', true],
  ['5.42', '5.42.1', true],
  ['5.42.1', '5.42.1', false],
  ['5.42.1-rc', '5.42.1', false],
  ['5.42.0', '5.42', false],
  ['6.0', '5.99.9', false],
  ['5.42.1', 'latest', false],
  ['5.42.1', '', false],
])('%s is lower than %s: %s', (version, other, expected) => {
  expect(isLowerVersion(version, other)).toBe(expected);
});
