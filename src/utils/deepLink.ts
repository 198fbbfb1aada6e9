import {buildValue} from '@/config/build';

import {withoutFragment} from './urls';

const DEEP_LINK_SCHEME = 'crustline://';
const DEEP_LINK_BASE_URL = `https://${buildValue('DEEP_LINK_HOST')}/`;

export const DEEP_LINK_PATHS = {APP: 'app', MENU: 'menu', ORDER_BUILDER: 'order-builder', PIZZAS: 'pizzas'} as const;

export interface DeepLinkInfo {
  isValidDeepLink: boolean;
  /** What follows the scheme or the web origin, query included. */
  urlPath: string;
  /** The path's segments, without the query. */
  deepLinkPaths: string[];
}

/** Parses a link that opens the app, through its own scheme or its web URL. */
export const getDeepLinkParams = (url?: string | null): DeepLinkInfo => {
  const prefix = [DEEP_LINK_SCHEME, DEEP_LINK_BASE_URL].find(start => url?.includes(start));
  const urlPath = prefix ? withoutFragment(url?.replace(prefix, '') ?? '') : '';
  const deepLinkPaths = urlPath.split('?')[0]!.split('/').filter(Boolean);
  const [first] = deepLinkPaths;
  return {isValidDeepLink: Object.values(DEEP_LINK_PATHS).some(path => path === first), urlPath, deepLinkPaths};
};
