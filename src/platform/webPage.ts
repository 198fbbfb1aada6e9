import {Linking} from 'react-native';

/** Shows a page outside the app. A device without a browser shows nothing. */
export const openWebPage = async (url: string): Promise<void> => {
  try {
    // Before iOS 17, an iPhone calls no number that is written with blanks.
    await Linking.openURL(/^tel/i.test(url) ? url.replace(/\s/g, '') : url);
  } catch {
    // Nothing depends on it, and the customer sees that no page opened.
  }
};
