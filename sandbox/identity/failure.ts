/**
 * Maps the exception names of the identity service to their default texts. A handler throws a
 * PoolFailure with one of these names, and the name, not the text, tells clients what went wrong.
 * The keys form the type of the name, so a misspelled one doesn't compile.
 */
const messages = {
  CodeMismatchException: 'Invalid verification code provided, please try again.',
  ExpiredCodeException: 'Invalid code provided, please request a code again.',
  InvalidParameterException: 'Invalid parameter.',
  InvalidPasswordException: 'Password did not conform with policy.',
  LimitExceededException: 'Attempt limit exceeded, please try after some time.',
  NotAuthorizedException: 'Incorrect username or password.',
  PasswordResetRequiredException: 'Password reset required for the user',
  ResourceNotFoundException: 'User pool client does not exist.',
  SerializationException: 'The request is not a JSON record.',
  UnknownOperationException: 'Unknown operation.',
  UserLambdaValidationException: 'PreSignUp failed with error invalid data.',
  UserNotConfirmedException: 'User is not confirmed.',
  UserNotFoundException: 'User does not exist.',
  UsernameExistsException: 'User already exists',
};

/** An error sent to the client under the identity service's own exception name. */
export class PoolFailure extends Error {
  /**
   * A second argument replaces the default text, for instance to name a missing parameter.
   */
  constructor(
    readonly type: keyof typeof messages,
    message = messages[type],
  ) {
    super(message);
  }
}
