import {useDeferredValue} from 'react';

/** Turns on after the current press has painted, and off at once: for a flag that greys out many rows together. */
export const useDeferredFlag = (flag: boolean): boolean => useDeferredValue(flag) && flag;
