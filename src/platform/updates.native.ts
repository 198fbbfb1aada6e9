import {isEmbeddedLaunch, updateId} from 'expo-updates';

const LABEL_LENGTH = 8;

/** A short label of the running over-the-air update; empty while the app runs the bundle that it came with. */
export const getCodePushVersion = (): string => (isEmbeddedLaunch ? '' : (updateId?.slice(0, LABEL_LENGTH) ?? ''));
