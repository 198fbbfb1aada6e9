import {addEventListener, getInitialURL, getLinkingURL} from 'expo-linking';

import {isIos} from '@/config/device';

/** On iOS, a link that is opened while the app starts, as by a marketing message, isn't the initial URL but the latest one. */
export const getInitialLink = async (): Promise<string | null> =>
  (await getInitialURL()) ?? (isIos ? getLinkingURL() : null);

export const onLink = (listener: (link: string) => void) => {
  const subscription = addEventListener('url', ({url}) => listener(url));
  return () => subscription.remove();
};
