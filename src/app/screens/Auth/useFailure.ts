import {useEffect, useRef} from 'react';

/** Reports each failure that the store records while the screen is open, ignoring earlier ones. */
export const useFailure = <Failure>(failure: Failure, tell: (failure: NonNullable<Failure>) => void) => {
  const lastReported = useRef(failure);
  useEffect(() => {
    if (failure === lastReported.current) return;
    lastReported.current = failure;
    if (failure) tell(failure);
  });
};
