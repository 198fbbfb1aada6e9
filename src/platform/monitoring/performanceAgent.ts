import {buildValue} from '@/config/build';

import type {MonitoringService} from './types';

export const performanceAgent: MonitoringService = {
  key: 'NEW_RELIC_API_KEY',
  start: key => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the key load it
    const agent = require('newrelic-react-native-agent').default;
    agent.startAgent(key, {
      analyticsEventEnabled: true,
      crashReportingEnabled: true,
      nativeCrashReportingEnabled: true,
      interactionTracingEnabled: true,
      networkRequestEnabled: true,
      networkErrorRequestEnabled: true,
      httpResponseBodyCaptureEnabled: false,
      loggingEnabled: true,
      logLevel: agent.LogLevel.INFO,
      webViewInstrumentation: true,
      collectorAddress: '',
      crashCollectorAddress: '',
    });
    // The bundle is updated over the air, so the installed app's version wouldn't identify the code that failed.
    agent.setJSAppVersion(buildValue('PACKAGE_VERSION'));
    return {};
  },
};
