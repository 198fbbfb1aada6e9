import {startMonitoring} from '@/platform/monitoring';

startMonitoring();
