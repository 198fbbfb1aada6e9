import type {ComponentType} from 'react';

import {buildValue} from '@/config/build';

import {performanceAgent, reporters} from './services';
import type {Monitor, MonitoringService} from './types';

const running: Monitor[] = [];

/** Monitoring must never crash the app. */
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

/** Runs first at start-up, so that the agent measures all of it. */
export const startPerformanceAgent = () => {
  if (performanceAgent) start(performanceAgent);
};

/** Starts the crash reporter, the error reporter and the session recorder, each when the build has its key. */
export const startMonitoring = () => reporters.forEach(start);

/** Wraps the root component for the crash reporter. */
export const sentryWrap = <Props extends object>(root: ComponentType<Props>) => {
  let wrapped = root;
  for (const {wrap} of running) {
    safely(() => {
      if (wrap) wrapped = wrap(wrapped);
    });
  }
  return wrapped;
};

/** For errors that the app has caught and recovered from. */
export const bugsnagClient = {
  notify: (error: unknown) => {
    const reported = error instanceof Error ? error : new Error(String(error));
    running.forEach(({notify}) => safely(() => notify?.(reported)));
  },
};

/** Names the screen in the session's recording. */
export const setScreenName = (name: string) =>
  running.forEach(({setScreenName: setName}) => safely(() => setName?.(name)));

/** Tags the session's recording, so that sessions can be filtered by their outcome. */
export const setRecordingTag = (name: string, value: string) =>
  running.forEach(({setTag}) => safely(() => setTag?.(name, value)));

let secrets = 0;

/** Pauses the session recording while a secret is on screen. Returns a function that resumes it. */
export const hideFromRecording = () => {
  secrets += 1;
  if (secrets === 1) running.forEach(({pause}) => safely(() => pause?.()));
  return () => {
    secrets -= 1;
    if (secrets === 0) running.forEach(({resume}) => safely(() => resume?.()));
  };
};
