import {crashReporter} from './crashReporter';
import {errorReporter} from './errorReporter';
import {sessionRecorder} from './sessionRecorder';
import type {MonitoringService} from './types';

export {performanceAgent} from './performanceAgent';

/** In the order in which they start. */
export const reporters: MonitoringService[] = [crashReporter, errorReporter, sessionRecorder];
