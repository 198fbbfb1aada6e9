import {useState} from 'react';

import {useSelector} from '@/app/useSelector';
import {LATER} from '@/store/delivery/methods';
import type {Store} from '@/store/delivery/types';
import {isUpcoming} from '@/store/delivery/windows';
import type {ScheduledDelivery} from '@/utils/addresses';

interface Draft {
  store: Store | null;
  slot: ScheduledDelivery;
}

/** Stands between an address screen's button and its action: an order for later, or from a closed store, needs a slot. */
export const useSubmitScheduledOrder = ({store, slot}: Draft, onConfirm: () => unknown) => {
  const isLater = useSelector(state => state.delivery.typeDeliveryTime.id === LATER);
  const [showError, setShowError] = useState(false);
  const lacksTime = () => (isLater || !store?.open) && !isUpcoming(slot);

  const handleSubmit = () => {
    const isMissing = lacksTime();
    setShowError(isMissing);
    if (!isMissing) onConfirm();
  };

  return {isTimeMissing: lacksTime(), showError, setShowError, handleSubmit};
};
