import type {Page} from 'playwright-core';

interface Fiber {
  child?: Fiber;
  memoizedProps?: {store?: {dispatch: (action: unknown) => void}};
  stateNode: {current: Fiber};
}

/** No control leads to the promotions tab, so this finds the store in React's tree and navigates there. */
export const openPromotionsTab = (page: Page) =>
  page.evaluate(
    action => {
      const container = Object.entries(document.getElementById('root')!).find(([key]) =>
        key.startsWith('__reactContainer'),
      );
      let fiber: Fiber | undefined = (container![1] as Fiber).stateNode.current;
      while (fiber && !fiber.memoizedProps?.store) fiber = fiber.child;
      fiber!.memoizedProps!.store!.dispatch(action);
    },
    {type: '@@NAV/NAVIGATE', payload: {routeName: 'Promotions'}},
  );
