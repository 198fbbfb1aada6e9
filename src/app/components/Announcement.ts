import {useEffect, useRef} from 'react';
import {AccessibilityInfo} from 'react-native';

import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {isIos} from '@/config/device';

/** Has a phone's screen reader say a message, after what it is saying about the pressed control. */
export const announce = (message: string) =>
  isIos
    ? AccessibilityInfo.announceForAccessibilityWithOptions(message, {queue: true})
    : AccessibilityInfo.announceForAccessibility(message);

interface Props {
  children?: string | number;
  /** Say nothing on mounting. */
  onlyChanges?: boolean;
  /** Say it again when the customer comes back to the screen: phones don't notice that our screens change. */
  namesScreen?: boolean;
}

/**
 * Renders nothing, but has a phone's screen reader say the message when it appears or changes while its screen is open.
 * Browsers have the role "alert" and live regions for this. Phones ignore the role; iOS has no live regions, and Android
 * loses one that is mere layout.
 */
export const Announcement = ({children, onlyChanges = false, namesScreen = false}: Props) => {
  const message = String(children ?? '');
  const last = useRef(onlyChanges ? message : '');
  const hasLeft = useHasLeftScreen();

  useEffect(() => {
    if (message && message !== last.current && !hasLeft) announce(message);
    last.current = namesScreen && hasLeft ? '' : message;
  }, [hasLeft, message, namesScreen]);

  return null;
};
