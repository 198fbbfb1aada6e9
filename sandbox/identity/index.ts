export {createPool} from './pool';
export {identityRoutes} from './routes';
export type {MailKind, Pool, PoolOptions, PoolUser, SocialProvider} from './types';
