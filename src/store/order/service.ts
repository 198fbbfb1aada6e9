import api from '@/platform/api';

import type {RawOrder} from './types';

export const getActiveOrders = () => api.get<RawOrder[]>('/orders/active');
