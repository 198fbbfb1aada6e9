/** Where an outside page sends the customer back to: a page of the app's own server in place of the app's address. */
export const returnAddress = (appAddress: string): string => appAddress.replace(/^\w+:\//, window.location.origin);

const LOOK_EVERY = 200;
const WINDOW = 'popup,width=430,height=720';

const readAddress = (page: Window) => {
  try {
    return page.location.href;
  } catch {
    // It shows somebody else's page.
    return '';
  }
};

/** Shows an outside page until it leads to `returnTo`. Gives the address it led to, or null when it was closed before. */
export const openInAppBrowser = async (address: string, returnTo: string): Promise<string | null> => {
  const page = window.open(address, '_blank', WINDOW);
  if (!page) throw new Error('The browser lets no window open.');

  return new Promise(resolve => {
    const timer = setInterval(() => {
      const shown = readAddress(page);
      const isBack = shown.startsWith(returnTo);
      if (!isBack && !page.closed) return;
      clearInterval(timer);
      page.close();
      resolve(isBack ? shown : null);
    }, LOOK_EVERY);
  });
};
