// Jest gives a worker 500 ms to exit, and Node needs longer to free a heap that has held the app many times over. An
// explicit exit skips that. "beforeExit" fires only when nothing is pending, so Jest still warns of a real leak.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');
