import {addEventListener, getInitialURL, getLinkingURL} from 'expo-linking';

import {isIos} from '@/config/device';

/** An iPhone doesn't take for the launch link what comes while the app starts: that of the marketing message that opened it. */
export const getInitialLink = async (): Promise<string | null> =>
  (await getInitialURL()) ?? (isIos ? getLinkingURL() : null);

export const onLink = (listener: (link: string) => void) => {
  const subscription = addEventListener('url', ({url}) => listener(url));
  return () => subscription.remove();
};
