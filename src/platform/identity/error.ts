/** An error of the identity service, under the service's name for it; "NetworkError" when it didn't respond. */
export class IdentityError extends Error {
  override name = 'IdentityError';

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
