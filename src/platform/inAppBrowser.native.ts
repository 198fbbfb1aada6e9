import {openAuthSessionAsync} from 'expo-web-browser';

export const returnAddress = (appAddress: string): string => appAddress;

export const openInAppBrowser = async (address: string, returnTo: string): Promise<string | null> => {
  const result = await openAuthSessionAsync(address, returnTo, {
    showTitle: false,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
    // The customer may be signed in at the provider already.
    preferEphemeralSession: false,
  });
  return result.type === 'success' ? result.url : null;
};
