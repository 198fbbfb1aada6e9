import {NativeModules} from 'react-native';

import type {PixieParameters} from './pixie.types';

interface PixieModule {
  pixieInitialize: () => unknown;
  fireEvent: (name: string, parameters: PixieParameters | null) => unknown;
}

/** The SDK has no public package: a build has this module only if its operator added it. */
const getModule = () => NativeModules.PixieSDKManager as PixieModule | undefined;

export const pixieInitialize = (): unknown => getModule()?.pixieInitialize();

export const pixieFireEvent = (name: string, parameters: PixieParameters | null = null): void => {
  Promise.resolve(getModule()?.fireEvent(name, parameters)).catch(() => {});
};
