import {isChile} from '@/config/country';

import {LineTabBar} from './LineTabBar';
import {PillTabBar} from './PillTabBar';

/** The bar over the orders: a pill-shaped switch in Chile, underlined tabs elsewhere. */
export const TopTabBar = isChile ? PillTabBar : LineTabBar;
