import {runInThisContext} from 'node:vm';

// Jest hands tests a copy of `process.env`, and only the real one changes the time zone.
const {env} = runInThisContext('process') as NodeJS.Process;

/** Runs a check on a phone in this time zone, with the clock stopped at a local time such as "2024-05-17T11:00". */
export const inTimeZone = (zone: string, localTime: string, check: () => void): void => {
  const {TZ} = env;
  env.TZ = zone;
  jest.useFakeTimers({now: new Date(localTime)});
  try {
    check();
  } finally {
    jest.useRealTimers();
    if (TZ === undefined) delete env.TZ;
    else env.TZ = TZ;
  }
};
