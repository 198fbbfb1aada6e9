// Jest's fake timers would stop the sandbox too. This clock takes over only the long timers and the date.
const LONG_MS = 1000;
const TICK_MS = 10;
/** A thread that is blocked while Jest compiles a module costs a timer no more than this. */
const MAX_TICK_MS = 100;
/** What a running clock skips at each tick. */
const SKIP_MS = 500;
const NEVER = 2 ** 30;

const HOUR_MS = 3_600_000;

type Callback = (...args: unknown[]) => void;

interface Timer {
  due: number;
  period?: number;
  fire: () => void;
}

/** The `setTimeout` that a test's clock has replaced. */
let plainTimeout: typeof setTimeout | undefined;

/** Loads a testing library, which keeps the `setTimeout` that it finds: its waits must not be skipped. */
export const withoutClock = <Result>(load: () => Result): Result => {
  const {setTimeout} = globalThis;
  Object.assign(globalThis, {setTimeout: plainTimeout ?? setTimeout});
  try {
    return load();
  } finally {
    Object.assign(globalThis, {setTimeout});
  }
};

/** At three at night, carts and open payments end. Tests that skip hours mustn't meet that by chance, so they start later. */
const getRestOfNight = () => Math.max(0, 3 - new Date().getHours()) * HOUR_MS;

const createClock = () => {
  const {setTimeout, setInterval, clearTimeout, clearInterval, fetch, Date} = globalThis;
  const timers = new Map<unknown, Timer>();
  let time = 0;
  let skipped = getRestOfNight();
  let requests = 0;
  let isRunning = false;

  const clear = (handle: unknown) => {
    timers.delete(handle);
    clearTimeout(handle as NodeJS.Timeout);
  };

  const schedule =
    (plain: (callback: Callback, delay: number, ...args: unknown[]) => unknown, repeats: boolean) =>
    (callback: Callback, delay = 0, ...args: unknown[]) => {
      if (delay < LONG_MS) return plain(callback, delay, ...args);
      const handle = setInterval(() => {}, NEVER);
      timers.set(handle, {due: time + delay, period: repeats ? delay : undefined, fire: () => callback(...args)});
      return handle;
    };

  const pass = (milliseconds: number) => {
    const end = time + milliseconds;
    for (;;) {
      const [next] = [...timers].filter(([, {due}]) => due <= end).sort(([, one], [, other]) => one.due - other.due);
      if (!next) break;
      const [handle, timer] = next;
      time = timer.due;
      if (timer.period) timer.due += timer.period;
      else clear(handle);
      timer.fire();
    }
    time = end;
  };

  const advance = (milliseconds: number) => {
    skipped += milliseconds;
    pass(milliseconds);
  };

  let lastTick = Date.now();
  const ticker = setInterval(() => {
    pass(Math.min(Date.now() - lastTick, MAX_TICK_MS));
    lastTick = Date.now();
    if (isRunning && requests === 0) advance(SKIP_MS);
  }, TICK_MS);

  const countedFetch: typeof fetch = (url, options) => {
    if (String(url).includes('/control/')) return fetch(url, options);
    requests += 1;
    return fetch(url, options).finally(() => (requests -= 1));
  };

  plainTimeout = setTimeout;
  const now = () => Date.now() + skipped;
  Object.assign(globalThis, {
    setTimeout: schedule(setTimeout, false),
    setInterval: schedule(setInterval, true),
    clearTimeout: clear,
    clearInterval: clear,
    fetch: countedFetch,
    Date: new Proxy(Date, {
      construct: (target, args, newTarget) => Reflect.construct(target, args.length ? args : [now()], newTarget),
      get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
    }),
  });

  return {
    advance,
    suspend: (milliseconds: number) => void (skipped += milliseconds),
    idle: async () => {
      do await new Promise(resolve => setTimeout(resolve, TICK_MS));
      while (requests > 0);
    },
    setRunning: (runs: boolean) => void (isRunning = runs),
    remove: () => {
      plainTimeout = undefined;
      [ticker, ...timers.keys()].forEach(clear);
      Object.assign(globalThis, {setTimeout, setInterval, clearTimeout, clearInterval, fetch, Date});
    },
  };
};

/**
 * Lets the tests of a file or a `describe` skip the app's waits of a second or more: grace periods, poll intervals and
 * deadlines. The sandbox's date moves along. Each test starts at normal speed, and its leftover timers are dropped.
 */
export const withClock = () => {
  let clock: ReturnType<typeof createClock>;
  beforeEach(() => {
    clock = createClock();
  });
  afterEach(() => clock.remove());

  return {
    /** Jumps ahead, and fires the timers that are due by then. */
    advance: (milliseconds: number) => clock.advance(milliseconds),
    /** Jumps ahead like a phone that has suspended the app: no timer runs meanwhile. */
    suspend: (milliseconds: number) => clock.suspend(milliseconds),
    /** Time flies from now on, except while a request is under way, so that none times out. */
    run: () => clock.setRunning(true),
    /** Back to normal speed. */
    slowDown: () => clock.setRunning(false),
    /** Resolves once the app has sent its requests and got the responses. */
    idle: () => clock.idle(),
  };
};
