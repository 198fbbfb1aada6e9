import {compose} from './compose';

it('passes the arguments to the last function and each result to the one before', () => {
  const sentence = compose(
    (text: string) => `${text}.`,
    (sum: number) => `It is ${sum}`,
    (one: number, other: number) => one + other,
  );

  expect(sentence(1, 2)).toBe('It is 3.');
  expect(compose()('same')).toBe('same');
});
