import {useEffect} from 'react';

/** Asks the uppermost open dialog to close, as the browser does by itself where a phone has the button. */
const askDialog = () => {
  const dialog = [...document.querySelectorAll('dialog[open]')].at(-1);
  dialog?.dispatchEvent(new Event('cancel', {cancelable: true}));
  return Boolean(dialog);
};

/**
 * Keeps one entry in the page's history for each step that the app can go back, so that at its root a press leaves the
 * page. An entry made later, when a press has used one up, wouldn't do: browsers pass over those that no press led to.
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
    window.history.go(depth - entry());
  };

  const onPop = () => {
    if (!isReturning) for (let step = entry(); step < depth; step++) if (!askDialog()) goBack();
    isReturning = false;
    // The app has gone back by then, unless it is kept where it is.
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

/** Joins the browser's back button to the app, which can go back so many steps. */
export const useBackButton = (depth: number, goBack: () => void) => {
  useEffect(() => history.follow(depth, goBack));

  useEffect(() => {
    window.addEventListener('popstate', history.onPop);
    return () => window.removeEventListener('popstate', history.onPop);
  }, []);
};
