import {buildValue} from '@/config/build';

/** Lets the marketing team's messages show over the app. */
export const enableInAppMessaging = async (): Promise<void> => {
  if (!buildValue('HAS_FIREBASE')) return;
  const {getInAppMessaging, setMessagesDisplaySuppressed} =
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- without its native code, it throws as it loads
    require('@react-native-firebase/in-app-messaging') as typeof import('@react-native-firebase/in-app-messaging');
  await setMessagesDisplaySuppressed(getInAppMessaging(), false);
};
