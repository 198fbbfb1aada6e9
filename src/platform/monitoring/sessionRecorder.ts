import type {MonitoringService} from './types';

export const sessionRecorder: MonitoringService = {
  key: 'CLARITY_ID',
  start: id => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the key load it
    const recorder = require('@microsoft/react-native-clarity') as typeof import('@microsoft/react-native-clarity');
    recorder.initialize(id, {logLevel: recorder.LogLevel.Verbose});
    return {
      setScreenName: name => void recorder.setCurrentScreenName(name),
      setTag: (name, value) => void recorder.setCustomTag(name, value),
      pause: () => void recorder.pause(),
      resume: () => void recorder.resume(),
    };
  },
};
