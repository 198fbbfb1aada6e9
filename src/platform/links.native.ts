import {addEventListener, getInitialURL} from 'expo-linking';

export const getInitialLink = (): Promise<string | null> => getInitialURL();

export const onLink = (listener: (link: string) => void) => {
  const subscription = addEventListener('url', ({url}) => listener(url));
  return () => subscription.remove();
};
