import {useEffect, useState} from 'react';

import {useSelector} from '@/app/useSelector';
import {isMenuLoadingSelector} from '@/store/menu/selectors';

import {loadLikelyScreens, loadNextScreens} from './screens';

/** Loads the likely next screens while the app is idle. The menu comes first. */
export const Preloader = () => {
  const [isDone, setIsDone] = useState(false);
  const isDue = useSelector(state => !isDone && state.menu.menuList.length > 0 && !isMenuLoadingSelector(state));

  useEffect(() => {
    // Browsers without idle callbacks load them on the press.
    if (!isDue || !('requestIdleCallback' in globalThis)) return undefined;
    // A failure needs no handling: a screen's first render tries again, and shows it.
    const request = requestIdleCallback(() => {
      const load = async () => {
        await loadLikelyScreens();
        setIsDone(true);
        await loadNextScreens();
      };
      load().catch(() => undefined);
    });
    return () => cancelIdleCallback(request);
  }, [isDue]);

  return null;
};
