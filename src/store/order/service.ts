import api from '@/platform/api';

import type {RawOrder, RawOrdersPage} from './types';

export const getActiveOrders = () => api.get<RawOrder[]>('/orders/active');

export const getOrders = (page = 1) => api.get<RawOrdersPage>('/orders', {page});

export const getLastOrder = () => api.get<RawOrder>('/orders/last');
