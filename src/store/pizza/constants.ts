/** The key in `compositions` of the pizza being built outside an offer. */
export const COMPOSITION_ID = 0;
