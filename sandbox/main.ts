/*
 * Starts a sandbox from command-line flags and prints its origin, or logs the error and exits with
 * code 1.
 */
import {parseArgs} from 'node:util';

import {startSandbox} from './server';

const {values} = parseArgs({
  options: {
    port: {type: 'string', default: '4100'},
    host: {type: 'string', default: '127.0.0.1'},
    app: {type: 'string'},
  },
});

startSandbox({...values, port: Number(values.port)}).then(
  ({origin}) => console.log(origin),
  error => {
    console.error(error);
    process.exitCode = 1;
  },
);
