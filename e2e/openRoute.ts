import type {Page} from 'playwright-core';

import type {RouteName} from '../src/store/nav/routes';

interface Fiber {
  child?: Fiber;
  memoizedProps?: {store?: {dispatch: (action: unknown) => void}};
  stateNode: {current: Fiber};
}

/** Opens a screen that no control leads to: finds the store in React's tree and navigates there. */
export const openRoute = (page: Page, routeName: RouteName) =>
  page.evaluate(
    action => {
      const container = Object.entries(document.getElementById('root')!).find(([key]) =>
        key.startsWith('__reactContainer'),
      );
      let fiber: Fiber | undefined = (container![1] as Fiber).stateNode.current;
      while (fiber && !fiber.memoizedProps?.store) fiber = fiber.child;
      fiber!.memoizedProps!.store!.dispatch(action);
    },
    {type: '@@NAV/NAVIGATE', payload: {routeName}},
  );
