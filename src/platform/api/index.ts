import {buildValue} from '@/config/build';
import {isIos, VERSION} from '@/config/device';

import {createClient} from '../http/client';
import type {ApiResponse, Query} from '../http/types';

export const headers = {
  AUTHORIZATION: 'Authorization',
  JOB_AUTH: 'X-JOB-AUTHORIZATION',
  USER_EMAIL: 'X-USER-EMAIL',
  X_USERID: 'X-USERID',
} as const;

const SECOND_VERSION_PATHS = ['create_oneclick', 'webpay', 'sizes_and_crusts'];
const NO_CONTENT = 204;
const OUTSIDE_TIMEOUT = 10000;
/** The longest delay that a timer accepts: a photo may take as long as the connection needs. */
const NO_TIMEOUT = 2 ** 31 - 1;

const api = createClient({
  baseUrl: buildValue('API_BASE_URL'),
  timeout: 60000,
  headers: {'X-PLATFORM': 'app', 'APP-OS': isIos ? 'ios' : 'android', 'APP-VERSION': VERSION},
});

api.addTransform(request => {
  const version = SECOND_VERSION_PATHS.some(part => request.path.includes(part)) ? 'v2' : 'v1';
  request.path = version + request.path;
});

/** A success without content is a failure, unless it says so with 204. */
export const requireContent = <Data>(response: ApiResponse<Data>): ApiResponse<Data> => {
  const isCutOff = response.ok && response.status !== NO_CONTENT && !response.data;
  return isCutOff ? {...response, ok: false, problem: 'UNKNOWN_ERROR'} : response;
};

/** Gets a record or a list, which has to be there: an empty menu sells nothing. */
export const getContent = async <Data>(path: string, query?: Query): Promise<ApiResponse<Data>> =>
  requireContent(await api.get<Data>(path, query));

export const googleMapsApi = createClient({baseUrl: buildValue('GOOGLE_MAPS_API_URL'), timeout: OUTSIDE_TIMEOUT});
export const helpCenterApi = createClient({baseUrl: buildValue('HELP_CENTER_URL'), timeout: OUTSIDE_TIMEOUT});
export const uploadApi = createClient({baseUrl: buildValue('HELP_CENTER_URL'), timeout: NO_TIMEOUT});
export const contactFormApi = createClient({baseUrl: buildValue('CONTACT_FORM_URL'), timeout: OUTSIDE_TIMEOUT});

export const setAuthHeader = (token: string) => api.setHeader(headers.AUTHORIZATION, `Bearer ${token}`);
export const setEmailHeader = (email: string) => api.setHeader(headers.USER_EMAIL, email);

/** Whether requests are made for a customer. Their record may still be loading. */
export const hasAuthHeader = (): boolean => api.hasHeader(headers.AUTHORIZATION);

export const removeUserHeaders = () => {
  api.removeHeader(headers.AUTHORIZATION);
  api.removeHeader(headers.USER_EMAIL);
};

export default api;
