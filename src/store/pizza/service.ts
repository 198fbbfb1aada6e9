import {getContent} from '@/platform/api';
import type {ApiResponse} from '@/platform/http/types';

import {prefetchable} from '../prefetchable';

import type {RawIngredient, RawPizzaRecord, RawPizzaVariants} from './types';

interface PizzaRequest {
  id?: number | null;
  storeId?: number;
}

interface HalvesRequest {
  left: Pick<PizzaRequest, 'id'>;
  right: Pick<PizzaRequest, 'id'>;
  storeId?: number;
}

export type RawHalves = Record<'left' | 'right', RawPizzaRecord>;

export const getPizza = prefetchable(({id, storeId}: PizzaRequest) =>
  getContent<RawPizzaRecord>(`/pizzas/${id}`, storeId ? {store_id: storeId} : undefined),
);

/** Fails as soon as one half does. */
export const getPizzaHalves = async ({left, right, storeId}: HalvesRequest): Promise<ApiResponse<RawHalves>> => {
  const first = await getPizza({id: left.id, storeId});
  if (!first.ok) return first;
  const second = await getPizza({id: right.id, storeId});
  if (!second.ok) return second;
  return {...second, data: {left: {...first.data}, right: {...second.data}}};
};

/** The sizes and crusts of the country, with their names and what an extra ingredient costs. */
export const getPizzaVariants = () => getContent<RawPizzaVariants>('/sizes_and_crusts');

export const getIngredients = (storeId?: number) => getContent<RawIngredient[]>('/ingredients', {store_id: storeId});
