/** The redirect URL for external pages: a page on the app's own server instead of the app's URL scheme. */
export const redirectUrl = (appUrl: string): string => appUrl.replace(/^\w+:\//, window.location.origin);

const LOOK_EVERY = 200;
const WINDOW = 'popup,width=430,height=720';

const readUrl = (page: Window) => {
  try {
    return page.location.href;
  } catch {
    // The window shows a third-party page.
    return '';
  }
};

/** Shows an external page until it redirects to `returnTo`. Returns that URL, or null if the page was closed first. */
export const openInAppBrowser = async (url: string, returnTo: string): Promise<string | null> => {
  const page = window.open(url, '_blank', WINDOW);
  if (!page) throw new Error('The browser lets no window open.');

  return new Promise(resolve => {
    const timer = setInterval(() => {
      const shown = readUrl(page);
      const isBack = shown.startsWith(returnTo);
      if (!isBack && !page.closed) return;
      clearInterval(timer);
      page.close();
      resolve(isBack ? shown : null);
    }, LOOK_EVERY);
  });
};
