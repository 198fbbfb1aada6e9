import {useState} from 'react';

import {useSelector} from '@/app/useSelector';

/**
 * For content that may come late or never. Returns whether it has a place: as soon as `isExpected`, and from then on for as
 * long as the customer looks at this menu, so that nothing moves under their finger.
 */
export const useKeptPlace = (isExpected: boolean): boolean => {
  const menuChoice = useSelector(({menu}) => menu.menuChoice);
  const [keptFor, keepFor] = useState<typeof menuChoice>();
  if (isExpected && keptFor !== menuChoice) keepFor(menuChoice);
  return isExpected || keptFor === menuChoice;
};
