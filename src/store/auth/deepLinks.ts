import type {Params} from '../nav/model';
import type {RouteName} from '../nav/routes';
import type {Dispatch} from '../types';

/** Leaves nothing open but this tab of the home screen; both get the parameters. */
export const redirectToEspecificTab = (dispatch: Dispatch, routeName: RouteName, params?: Params): void => {
  dispatch((send, _getState, {nav}) => {
    send(nav.reset('Home', params, {routeName, params}));
  });
};

export default {};
