import {useLayoutEffect, useState} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';

/**
 * For content that may come late or never. Returns whether it has a place: as soon as `isExpected`, and from then on for as
 * long as the customer looks at this menu, so that nothing moves under their finger. An empty place closes as soon as they
 * open anything else.
 */
export const useKeptPlace = (isExpected: boolean): boolean => {
  const menuChoice = useSelector(({menu}) => menu.menuChoice);
  const [keptFor, keepFor] = useState<typeof menuChoice>();
  const isFocused = useIsFocused();
  useLayoutEffect(() => () => keepFor(undefined), [isFocused]);
  if (isExpected && keptFor !== menuChoice) keepFor(menuChoice);
  return isExpected || keptFor === menuChoice;
};
