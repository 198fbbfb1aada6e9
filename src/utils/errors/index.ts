export * from './codes';
export {getErrorMessage} from './message';
export {type ApiError, getPhoneTakenError, getResponseError} from './response';
