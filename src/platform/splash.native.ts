import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

/** Called while the scripts load: the splash then stays until it is hidden. */
export const keepSplash = () => void preventAutoHideAsync().catch(() => undefined);

export const hideSplash = () => void hideAsync().catch(() => undefined);
