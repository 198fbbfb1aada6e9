import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

/** Called while the bundle loads, so that the splash stays until it is explicitly hidden. */
export const keepSplash = () => void preventAutoHideAsync().catch(() => undefined);

export const hideSplash = () => void hideAsync().catch(() => undefined);
