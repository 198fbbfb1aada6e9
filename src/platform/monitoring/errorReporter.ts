import type {MonitoringService} from './types';

export const errorReporter: MonitoringService = {
  key: 'BUGSNAG_API_KEY',
  start: apiKey => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the key load it
    const {default: reporter} = require('@bugsnag/expo') as typeof import('@bugsnag/expo');
    // Everything except requests, whose URLs can contain e-mails and codes.
    const client = reporter.start({apiKey, enabledBreadcrumbTypes: ['error', 'log', 'manual', 'navigation', 'state']});
    return {notify: error => client.notify(error)};
  },
};
