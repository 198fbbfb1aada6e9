import {buildValue} from '@/config/build';

import type {Monitor, MonitoringService} from './types';

export const crashReporter: MonitoringService = {
  key: 'SENTRY_DSN',
  start: dsn => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the key load it
    const {init, wrap} = require('@sentry/react-native') as typeof import('@sentry/react-native');
    init({
      dsn,
      environment: buildValue('SENTRY_ENVIRONMENT'),
      tracesSampleRate: 1,
      // URLs can contain e-mails and codes.
      beforeBreadcrumb: breadcrumb => (breadcrumb.type === 'http' ? null : breadcrumb),
    });
    return {wrap: wrap as Monitor['wrap']};
  },
};
