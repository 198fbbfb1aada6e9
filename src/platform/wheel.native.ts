/** A phone has no mouse wheel. */
export const wheelProps = {};
