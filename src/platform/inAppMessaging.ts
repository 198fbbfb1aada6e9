/** A browser has no in-app messages. */
export const enableInAppMessaging = async (): Promise<void> => {};
