import type {MonitoringService} from './types';

/** The services watch phones only. */
export const performanceAgent: MonitoringService | undefined = undefined;
export const reporters: MonitoringService[] = [];
