import type {Dispatch, RootState} from './types';

interface StoreAccess {
  getState: () => RootState;
  dispatch: Dispatch;
}

let current: StoreAccess | undefined;

/** Called by the store when it is made. */
export const provideStore = (store: StoreAccess) => {
  current = store;
};

/** For code outside components that needs the store, such as the feature flags: the store's own module would import it back. */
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
