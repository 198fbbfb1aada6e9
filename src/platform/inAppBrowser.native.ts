import {openAuthSessionAsync} from 'expo-web-browser';

export const redirectUrl = (appUrl: string): string => appUrl;

export const openInAppBrowser = async (url: string, returnTo: string): Promise<string | null> => {
  const result = await openAuthSessionAsync(url, returnTo, {
    showTitle: false,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
    // The customer may be signed in at the provider already.
    preferEphemeralSession: false,
  });
  return result.type === 'success' ? result.url : null;
};
