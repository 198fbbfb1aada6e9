import {failures} from './check';
import {checkPhoneBuilds} from './phoneBuilds';

// `node scripts/run.mjs phones release` runs only the checks of the phone builds with that word in their name.

void checkPhoneBuilds(process.argv[2]).then(() => {
  process.exitCode = failures.length ? 1 : 0;
});
