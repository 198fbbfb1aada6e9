const run = require('jest-circus/runner');

// Jest gives a worker 500 ms to exit, and Node needs longer to free a heap that has held the app many times over. An
// explicit exit skips that.
if (process.send) process.once('beforeExit', () => process.exit());

/** Runs a file's tests. Timers that the app leaves behind, such as a request's timeout, don't keep Jest from exiting. */
module.exports = async (globalConfig, config, environment, ...rest) => {
  for (const name of ['setTimeout', 'setInterval']) {
    const start = environment.global[name];
    environment.global[name] = Object.assign((...args) => start(...args).unref(), start);
  }
  // A test may wait for nothing but such a timer.
  const tests = setInterval(() => {}, 2 ** 30);
  try {
    return await run(globalConfig, config, environment, ...rest);
  } finally {
    clearInterval(tests);
    // An error that comes now ends the worker. After any other code, Jest would silently run the interrupted file again.
    // Each file removes the listener again, so adding it once isn't enough.
    if (process.send) {
      process.on('uncaughtException', error => {
        console.error(error);
        process.exit(0);
      });
    }
  }
};
