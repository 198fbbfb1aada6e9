import {useEffect} from 'react';

/** Asks the topmost open dialog to close, as mobile browsers do on the hardware back button. */
const askDialog = () => {
  const dialog = [...document.querySelectorAll('dialog[open]')].at(-1);
  dialog?.dispatchEvent(new Event('cancel', {cancelable: true}));
  return Boolean(dialog);
};

/** `history.go` also counts the pages that a frame went through, such as a gateway's, and would stop among them. */
const goBackBy = (steps: number) => {
  const {navigation} = window as Partial<Window>;
  const target = navigation?.currentEntry && navigation.entries()[navigation.currentEntry.index - steps];
  if (!target) return window.history.go(-steps);
  // It fails only when the customer navigates meanwhile, and `onPop` handles that.
  navigation.traverseTo(target.key).committed?.catch(() => {});
};

/**
 * Keeps one history entry for each step that the app can go back, so that a press at its root leaves the page. Entries
 * can't be added after a back press instead: browsers skip those created without a user gesture.
 */
const createHistory = () => {
  let depth = 0;
  let goBack = () => {};
  let isReturning = false;

  const entry = () => Number(window.history.state?.depth ?? 0);

  const settle = () => {
    if (isReturning) return;
    for (let next = entry() + 1; next <= depth; next++) window.history.pushState({depth: next}, '');
    if (entry() === depth) return;
    isReturning = true;
    goBackBy(entry() - depth);
  };

  const onPop = () => {
    if (!isReturning) for (let step = entry(); step < depth; step++) if (!askDialog()) goBack();
    isReturning = false;
    // By then the app has gone back, unless something blocked it.
    setTimeout(settle);
  };

  return {
    onPop,
    follow: (steps: number, onBack: () => void) => {
      depth = steps;
      goBack = onBack;
      settle();
    },
  };
};

const history = createHistory();

/** Connects the browser's back button to the app, given how many steps the app can go back. */
export const useBackButton = (depth: number, goBack: () => void) => {
  useEffect(() => history.follow(depth, goBack));

  useEffect(() => {
    window.addEventListener('popstate', history.onPop);
    return () => window.removeEventListener('popstate', history.onPop);
  }, []);
};
