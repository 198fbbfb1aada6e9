import api from '@/platform/api';

import type {RawIngredient, RawPizzaVariants} from './types';

/** The sizes and crusts of the country, with their names and what an extra ingredient costs. */
export const getPizzaVariants = () => api.get<RawPizzaVariants>('/sizes_and_crusts');

export const getIngredients = (storeId?: number) => api.get<RawIngredient[]>('/ingredients', {store_id: storeId});
