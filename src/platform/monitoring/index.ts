import type {ComponentType} from 'react';

import {buildValue} from '@/config/build';

import {performanceAgent, reporters} from './services';
import type {Monitor, MonitoringService} from './types';

const running: Monitor[] = [];

/** Watching the app must never be what breaks it. */
const safely = (work: () => void) => {
  try {
    work();
  } catch (error) {
    console.warn('A monitoring service failed.', error);
  }
};

const start = ({key, start: startService}: MonitoringService) => {
  const value = buildValue(key);
  if (value) safely(() => running.push(startService(value)));
};

/** Comes before everything else at start, so that the agent sees all of it. */
export const startPerformanceAgent = () => {
  if (performanceAgent) start(performanceAgent);
};

/** Starts the crash reporter, the error reporter and the session recorder, each when the build has its key. */
export const startMonitoring = () => reporters.forEach(start);

/** Lets the crash reporter watch the root component. */
export const sentryWrap = <Props extends object>(root: ComponentType<Props>) => {
  let wrapped = root;
  for (const {wrap} of running) {
    safely(() => {
      if (wrap) wrapped = wrap(wrapped);
    });
  }
  return wrapped;
};

/** For errors that the app has caught and lived through. */
export const bugsnagClient = {
  notify: (error: unknown) => {
    const reported = error instanceof Error ? error : new Error(String(error));
    running.forEach(({notify}) => safely(() => notify?.(reported)));
  },
};

/** Names the screen in the session's recording. */
export const setScreenName = (name: string) =>
  running.forEach(({setScreenName: setName}) => safely(() => setName?.(name)));

let secrets = 0;

/** Rests the session's recording while a secret stands on the screen. Returns what ends this. */
export const hideFromRecording = () => {
  secrets += 1;
  if (secrets === 1) running.forEach(({pause}) => safely(() => pause?.()));
  return () => {
    secrets -= 1;
    if (secrets === 0) running.forEach(({resume}) => safely(() => resume?.()));
  };
};
