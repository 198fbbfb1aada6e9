import type {MonitoringService} from './types';

/** Monitoring runs on phones only. */
export const performanceAgent: MonitoringService | undefined = undefined;
export const reporters: MonitoringService[] = [];
