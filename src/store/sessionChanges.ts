let changes = 0;

/** Somebody has signed in or out. Renewing the tokens is not a change. */
export const noteSessionChange = (): void => {
  changes += 1;
};

export const countSessionChanges = () => changes;
