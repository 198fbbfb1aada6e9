import {useEffect, useRef} from 'react';

const addEntry = () => window.history.pushState({open: true}, '');

/** Asks the uppermost open dialog to close, as the browser does by itself where a phone has the button. */
const askDialog = () => {
  const dialog = [...document.querySelectorAll('dialog[open]')].at(-1);
  dialog?.dispatchEvent(new Event('cancel', {cancelable: true}));
  return Boolean(dialog);
};

/**
 * The browser's back button. While the app can go back, the page's history holds one entry too many, and going back
 * uses it up; at the app's root there is none, so a press leaves the page.
 */
export const useBackButton = (canGoBack: boolean, goBack: () => void) => {
  const hasEntry = useRef(false);
  const latest = useRef({canGoBack, goBack});

  useEffect(() => {
    latest.current = {canGoBack, goBack};
    if (canGoBack && !hasEntry.current) {
      addEntry();
      hasEntry.current = true;
    } else if (!canGoBack && hasEntry.current) {
      hasEntry.current = false;
      window.history.back();
    }
  });

  useEffect(() => {
    const onPop = () => {
      if (!hasEntry.current) return;
      if (askDialog()) {
        addEntry();
        return;
      }
      hasEntry.current = false;
      if (latest.current.canGoBack) latest.current.goBack();
    };
    window.addEventListener('popstate', onPop);
    return () => window.removeEventListener('popstate', onPop);
  }, []);
};
