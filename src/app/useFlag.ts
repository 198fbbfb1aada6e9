import {useSelector} from './useSelector';

/**
 * Reads a feature flag and re-renders when it changes: `useFlag(shouldShowLoyalty)`. The remote values can arrive after a
 * screen has opened, so a render never calls a reader of `store/settings/flags` directly.
 */
export const useFlag = (isOn: () => boolean): boolean => useSelector(() => isOn());
