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
    {auth: {[list]: known, [`${list}Error` as const]: loadError}}: RootState,
  ) =>
  async (payload: Payload): Promise<ApiResponse<Item>> => {
    const response = await create(payload);
    if (response.ok || response.problem === 'CLIENT_ERROR' || loadError) return response;
    const {ok, data} = await reload();
    const created = ok && data?.findLast(({id}) => !known.some(item => item.id === id));
    return created ? {...response, ok: true, problem: null, data: created} : response;
  };
