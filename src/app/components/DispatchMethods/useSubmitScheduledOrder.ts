import {useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import delivery from '@/store/delivery/actions';

/** Stands between an address screen's button and its action: a home delivery for later needs a slot. */
export const useSubmitScheduledOrder = (onConfirm: () => unknown) => {
  const dispatch = useDispatch();
  const [showError, setShowError] = useState(false);

  const handleSubmit = () => {
    const isSettled = dispatch(delivery.settleDeliveryTime());
    setShowError(!isSettled);
    if (isSettled) onConfirm();
  };

  return {showError, setShowError, handleSubmit};
};
