export * from './codes';
export {getErrorMessage, getProblemMessage} from './message';
export {type ApiError, getPhoneTakenError, getResponseError} from './response';
