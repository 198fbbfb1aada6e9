import {Linking} from 'react-native';

/** Shows a page outside the app. A device without a browser shows nothing. */
export const openWebPage = async (url: string): Promise<void> => {
  try {
    await Linking.openURL(url);
  } catch {
    // Nothing depends on it, and the customer sees that no page opened.
  }
};
