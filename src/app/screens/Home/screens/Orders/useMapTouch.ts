import {useEffect} from 'react';

/** For the view around a map on a page that scrolls. The page rests while a finger is on the map, which alone moves. */
export const useMapTouch = (setOnMap: (isOnMap: boolean) => void) => {
  const leave = () => setOnMap(false);
  // A touch never ends if a new status removes the map from under the finger.
  useEffect(() => () => setOnMap(false), [setOnMap]);
  return {onTouchStart: () => setOnMap(true), onTouchEnd: leave, onTouchCancel: leave};
};
