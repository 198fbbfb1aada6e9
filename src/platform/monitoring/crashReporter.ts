import type {Breadcrumb} from '@sentry/react-native';

import {buildValue} from '@/config/build';

import type {Monitor, MonitoringService} from './types';

export const crashReporter: MonitoringService = {
  key: 'SENTRY_DSN',
  start: dsn => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the key load it
    const {init, wrap} = require('@sentry/react-native') as typeof import('@sentry/react-native');
    const options = {
      dsn,
      environment: buildValue('SENTRY_ENVIRONMENT'),
      tracesSampleRate: 1,
      // URLs can contain e-mails, addresses and codes. The SDK's native half for iOS records requests too, which its
      // types don't mention, and never gets the filter.
      enableNetworkBreadcrumbs: false,
      beforeBreadcrumb: (breadcrumb: Breadcrumb) => (breadcrumb.type === 'http' ? null : breadcrumb),
    };
    init(options);
    return {wrap: wrap as Monitor['wrap']};
  },
};
