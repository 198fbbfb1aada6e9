export {createPool} from './pool';
export {identityRoutes} from './routes';
