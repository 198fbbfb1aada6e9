import {parseArgs} from 'node:util';

import {runOnDevice} from './device';

// Builds the app and opens it on a phone or emulator, with the sandbox behind it:
//   COUNTRY=pt npm run android
//   npm run ios -- --device      choose the device; needed for a real iPhone

const main = async () => {
  const {values, positionals} = parseArgs({allowPositionals: true, options: {device: {type: 'boolean'}}});
  const ok = await runOnDevice({
    platform: positionals[0] === 'ios' ? 'ios' : 'android',
    country: process.env.COUNTRY ?? 'cl',
    chooseDevice: values.device,
  });
  process.exitCode = ok ? 0 : 1;
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
