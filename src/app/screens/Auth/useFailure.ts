import {useEffect, useRef} from 'react';

/** Reports each failure that the store records while the screen is open, ignoring earlier ones. */
export const useFailure = <Failure>(failure: Failure, tell: (failure: NonNullable<Failure>) => void) => {
  const told = useRef(failure);
  useEffect(() => {
    if (failure === told.current) return;
    told.current = failure;
    if (failure) tell(failure);
  });
};
