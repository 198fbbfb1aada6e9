import {lazyComponent} from '@/app/components/lazyComponent';

/** The cart's lines of an offer, under its card. Render it only while there are some: it loads with the first. */
export const MenuCartItems = lazyComponent(() => import('./MenuCartItemsList'));
