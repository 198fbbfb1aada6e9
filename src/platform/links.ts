/** In a browser, `?link=` in the page's URL takes the place of a phone's launch link. */
export const getInitialLink = async (): Promise<string | null> =>
  typeof location === 'undefined' ? null : new URLSearchParams(location.search).get('link');

/** While the page is open, another page or a test passes a link as a "link" event with the URL in `detail`. */
export const onLink = (listener: (link: string) => void) => {
  const onEvent = (event: Event) => listener(String((event as CustomEvent).detail));
  window.addEventListener('link', onEvent);
  return () => window.removeEventListener('link', onEvent);
};
