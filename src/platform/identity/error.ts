/** A refusal of the identity service, by its own name for it; "NetworkError" when it gave no answer. */
export class IdentityError extends Error {
  override name = 'IdentityError';

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
