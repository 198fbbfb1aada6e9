import {loadAsync} from 'expo-font';

import {within} from '@/utils/within';

import {brandFonts} from './brandFonts';

// The files are bundled with the app, so this only happens when one of them is broken.
const PATIENCE_MS = 3000;

/** Resolves once the brand's fonts have loaded or failed to load. It never rejects. */
export const loadFonts = async (): Promise<void> => {
  await within(PATIENCE_MS, () =>
    Promise.all(brandFonts.map(({family, file}) => loadAsync({[family]: file}).catch(() => undefined))),
  );
};
