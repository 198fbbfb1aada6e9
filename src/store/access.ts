import type {Dispatch, RootState} from './types';

interface StoreAccess {
  getState: () => RootState;
  dispatch: Dispatch;
}

let current: StoreAccess | undefined;

/** Called once the store is created. */
export const provideStore = (store: StoreAccess) => {
  current = store;
};

/** For code outside components, such as the feature flags. Importing the store's module there would be a cycle. */
export const store: StoreAccess = {
  getState: () => {
    if (!current) throw new Error('The store has not been made yet.');
    return current.getState();
  },
  dispatch: ((action: never) => {
    if (!current) throw new Error('The store has not been made yet.');
    return current.dispatch(action);
  }) as Dispatch,
};
