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
  /** What it says at first is no news. */
  onlyChanges?: boolean;
  /** It says where the customer is, also when they come back: phones don't notice that our screens change. */
  namesScreen?: boolean;
}

/**
 * What a phone's screen reader says when it appears and when it changes, while its screen is open. It shows nothing.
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
