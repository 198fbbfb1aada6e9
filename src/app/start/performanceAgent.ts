import {startPerformanceAgent} from '@/platform/monitoring';

startPerformanceAgent();
