/** In a browser `?link=` on the page's address stands in for the link that a phone opens the app with. */
export const getInitialLink = async (): Promise<string | null> =>
  typeof location === 'undefined' ? null : new URLSearchParams(location.search).get('link');

/** While the page is open, another page or a test hands a link over as a "link" event with the address in `detail`. */
export const onLink = (listener: (link: string) => void) => {
  const onEvent = (event: Event) => listener(String((event as CustomEvent).detail));
  window.addEventListener('link', onEvent);
  return () => window.removeEventListener('link', onEvent);
};
