import {useEffect, useRef} from 'react';

/** Tells of each failure that the store keeps while the screen is open. One from before isn't news. */
export const useFailure = <Failure>(failure: Failure, tell: (failure: NonNullable<Failure>) => void) => {
  const told = useRef(failure);
  useEffect(() => {
    if (failure === told.current) return;
    told.current = failure;
    if (failure) tell(failure);
  });
};
