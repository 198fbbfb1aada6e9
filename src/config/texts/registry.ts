import type {TextTable} from './table';

/**
 * The tables of all features, under their folder with "$" in place of "/". Several tables share a namespace: the text of
 * the earlier one is shown, so a new table stands in the order of `registryOrder.ts`.
 */
export const textTableRegistry: Readonly<Record<string, TextTable>> = {};
