import {camelKeys} from '@/utils/keys';
import {reduceDuplicatesByKey} from '@/utils/lists';

import type {ApiResponse, FetchingAction, RootState} from '../types';

import {actions, fetching} from './actionTypes';
import {authService} from './service';
import type {RawUsedCoupons, UsedCoupons} from './types';

/** Joins a later page to those before it. A coupon used in the meantime can push one onto it that is already listed. */
const addPage = ({data}: ApiResponse<RawUsedCoupons>, page: number, {auth: {coupons}}: RootState): UsedCoupons => {
  const loaded = camelKeys(data ?? {page: []}) as UsedCoupons;
  const previous = page > 1 && coupons ? coupons.page : [];
  return {...loaded, page: reduceDuplicatesByKey([...previous, ...loaded.page], 'id')};
};

/** Loads the coupons that the member has used. */
export const getCoupons = (page = 1): FetchingAction<number, RawUsedCoupons> =>
  fetching({
    type: actions.GET_COUPONS,
    service: authService.getCoupons,
    latest: true,
    perCustomer: true,
    payload: page,
    successSelector: (response, state) => addPage(response, page, state),
  });
