import type {ApiResponse, RootState} from '../types';

/**
 * Keeps the customer from saving a record twice. One whose response was lost may have been saved even so: then the reloaded
 * list has one that wasn't there at the start, which stands in for the response.
 */
export const createOnce =
  <Payload, Item extends {id?: number}>(
    create: (payload: Payload) => Promise<ApiResponse<Item>>,
    reload: () => Promise<ApiResponse<Item[]>>,
    list: 'addresses' | 'cards' | 'companies',
    {auth}: RootState,
  ) =>
  async (payload: Payload): Promise<ApiResponse<Item>> => {
    const response = await create(payload);
    const isListed = !auth[`${list}Error` as const] && !auth[`${list}Loading` as const];
    if (response.ok || response.problem === 'CLIENT_ERROR' || !isListed) return response;
    const {ok, data} = await reload();
    const created = ok && data?.findLast(({id}) => !auth[list].some(item => item.id === id));
    return created ? {...response, ok: true, problem: null, data: created} : response;
  };
