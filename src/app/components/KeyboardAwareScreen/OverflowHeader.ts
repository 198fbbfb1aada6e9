import {useEffect} from 'react';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';

/** Tells the route whether its content is scrolled away from the top; nothing until it has been scrolled. */
export const OverflowHeader = ({isOnTop}: {isOnTop?: boolean}) => {
  const navigation = useScreenNavigation();
  useEffect(() => {
    if (isOnTop !== undefined) navigation.setParams({overflowHeader: !isOnTop});
  }, [isOnTop, navigation]);
  return null;
};
