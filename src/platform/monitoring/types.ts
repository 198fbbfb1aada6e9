import type {ComponentType} from 'react';

import type {BuildKey} from '@/config/build';

/** What a running service offers the app. */
export interface Monitor {
  wrap?: <Props extends object>(root: ComponentType<Props>) => ComponentType<Props>;
  notify?: (error: Error) => void;
  setScreenName?: (name: string) => void;
  setTag?: (name: string, value: string) => void;
  pause?: () => void;
  resume?: () => void;
}

export interface MonitoringService {
  /** A build without a value for this key doesn't use the service. */
  key: BuildKey;
  /** Loads the service's SDK, which only happens on phones whose build has the key. */
  start: (key: string) => Monitor;
}
