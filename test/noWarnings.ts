import {format} from 'node:util';

// A test fails if the app, a library or the sandbox prints a warning or an error. What it provokes on purpose, it mocks:
// `jest.spyOn(console, 'warn').mockImplementation()`. The mock ends with the test.
const printed = new Set<string>();

const note = (...words: unknown[]) => void printed.add(format(...words));

const listen = () => {
  Object.assign(console, {error: note, warn: note});
  // Responses and animations re-render a component when they come, and not inside `act`.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false});
};

const expectNone = () => {
  const found = [...printed];
  printed.clear();
  if (found.length) throw new Error(`This was printed:\n${found.join('\n')}`);
};

listen();
beforeEach(listen);
afterEach(expectNone);
// What the clean-up after the last test has printed.
afterAll(expectNone);
