// Jest compiles a module when it is first required, which blocks the thread, and with it the sandbox, for many seconds
// on a cold cache. Timeouts would then fire before the responses they wait for. So long timers count ticks instead of
// elapsed time: a blocked thread costs them one tick, however long it lasts.
const LONG_MS = 5000;
const TICK_MS = 100;

const plainTimeout = setTimeout;

const tickingTimeout = (callback: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) => {
  if (delay < LONG_MS) return plainTimeout(callback, delay, ...args);
  let left = delay;
  // In Node `clearTimeout` also clears an interval.
  const timer = setInterval(() => {
    left -= TICK_MS;
    if (left > 0) return;
    clearInterval(timer);
    callback(...args);
  }, TICK_MS);
  return timer;
};

Object.assign(globalThis, {setTimeout: tickingTimeout});
