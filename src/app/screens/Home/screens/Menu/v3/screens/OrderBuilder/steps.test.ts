import {canContinue} from './steps';

it.each([
  ['an empty step', {}, false, false, false],
  ['a filled step', {isComplete: true}, false, false, true],
  ['the filled last step, while another is empty', {isComplete: true}, true, false, false],
  ['the filled last step', {isComplete: true}, true, true, true],
  ['an empty optional step, while a later one is empty', {optionalStep: true}, false, false, true],
  ['an empty optional last step, while another is empty', {optionalStep: true}, true, false, false],
  ['an empty optional last step', {optionalStep: true}, true, true, true],
  ['an offer without steps', {}, false, true, false],
])('the price button on %s', (_name, step, isLastStep, stepsCompleted, expected) => {
  expect(canContinue(step, isLastStep, stepsCompleted)).toBe(expected);
});
