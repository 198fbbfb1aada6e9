import {setStringAsync} from 'expo-clipboard';

/** Returns whether that worked. */
export const copyToClipboard = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
