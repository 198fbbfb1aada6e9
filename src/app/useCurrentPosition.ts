import {getCurrentPosition, type Position, safeLocationRequest} from '@/platform/location';

import {useLatestRequest} from './useLatestRequest';

/**
 * `locate` asks for the permission and hands over the device's position; `isLocating` lasts until the handler is done.
 * A fix can take many seconds, so call `cancel` when the customer types or chooses an address meanwhile.
 */
export const useCurrentPosition = (onPosition: (position: Position, isCurrent: () => boolean) => unknown) => {
  const {pending, start, cancel} = useLatestRequest();

  const locate = () => {
    if (pending) return;
    void start(true, async isCurrent => {
      const position = await safeLocationRequest(getCurrentPosition);
      if (position && isCurrent()) await onPosition(position, isCurrent);
    });
  };

  return {locate, cancel, isLocating: Boolean(pending)};
};
