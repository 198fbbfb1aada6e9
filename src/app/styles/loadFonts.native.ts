import {loadAsync} from 'expo-font';

import {within} from '@/utils/within';

import {brandFonts} from './brandFonts';

// The files lie in the app, so this is only ever reached when something is wrong with one of them.
const PATIENCE_MS = 3000;

/** Resolves once texts can be drawn in the brand's fonts, or without them when they can't be had: it never fails. */
export const loadFonts = async (): Promise<void> => {
  await within(PATIENCE_MS, () =>
    Promise.all(brandFonts.map(({family, file}) => loadAsync({[family]: file}).catch(() => undefined))),
  );
};
