import {useMemo} from 'react';

import {useSelector} from '@/app/useSelector';
import {isDelivery} from '@/store/delivery/methods';
import {getOpenDispatchMethods} from '@/store/delivery/rules';
import {
  dispatchMethodsSelector,
  failedTabsSelector,
  pendingTabsSelector,
  shouldShowFutureOrdersSelector,
  takesNoOrders,
} from '@/store/delivery/selectors';
import {findDispatchMethodByTitle, getDispatchMethodTabs} from '@/store/delivery/tabs';

import type {AddressForm} from './form';

/**
 * What the searches found for the address. A tab waits only for its own search. If the wanted one has nothing, the other
 * takes over, for this address only; but if its search has failed, it stays active without a section, to say so.
 */
export const useDispatchSections = ({address, mode, choice}: AddressForm) => {
  const all = useSelector(dispatchMethodsSelector);
  const deliveryStore = useSelector(state => state.delivery.deliveryStore);
  const wantedTab = useSelector(state => state.delivery.dispatchMethod);
  const pendingTabs = useSelector(pendingTabsSelector);
  const offersLater = useSelector(shouldShowFutureOrdersSelector);
  const failedTabs = useSelector(failedTabsSelector);
  const found = useMemo(() => all.filter(({title}) => !pendingTabs.includes(title)), [all, pendingTabs]);
  const open = useMemo(() => getOpenDispatchMethods(found, deliveryStore), [found, deliveryStore]);

  const current = mode === 'stores' ? found : [];
  // A store's own address doesn't tell whether the customer can have deliveries.
  const unknownTabs = [...pendingTabs, ...failedTabs, ...(address.storeId ? (['qz_delivery'] as const) : [])];
  const other = unknownTabs.includes(wantedTab) ? undefined : current[0];
  const selected = findDispatchMethodByTitle(current, wantedTab) ?? other;
  const activeTab = selected?.title ?? wantedTab;

  const shownStore = isDelivery(activeTab) ? deliveryStore : (choice.store ?? deliveryStore);
  // Where orders for later are switched off, the section itself says so.
  const refusesDelivery = useSelector(
    state => offersLater && isDelivery(activeTab) && takesNoOrders(state, {store: shownStore, type: 'qz_delivery'}),
  );
  const isClosed = selected && !shownStore?.open && (open.length === 0 || refusesDelivery);
  // The other tab may still have something.
  const loading = pendingTabs.length > 0 && (!selected || isClosed);
  return {
    all: found,
    open,
    selected: loading ? undefined : selected,
    loading,
    activeTab,
    tabs: getDispatchMethodTabs(current, unknownTabs),
    /** The store to show as closed, when nothing can be ordered under this tab. */
    closedStore: isClosed && !loading ? shownStore : null,
  };
};

export type DispatchSections = ReturnType<typeof useDispatchSections>;
