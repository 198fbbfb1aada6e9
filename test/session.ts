import {PASSWORD} from '../sandbox/seed/accounts';
import type {authService as AuthService} from '../src/store/auth/service';
import type {NavigatorState} from '../src/store/nav/model';

type Service = typeof AuthService;

/** Stores a member's session on the device. */
export const keepMember = async (authService: Service, name = 'ana') => {
  await authService.login({Username: `${name}@sandbox.test`, Password: PASSWORD});
};

/** Stores a guest's session on the device. */
export const keepGuest = async (authService: Service) => {
  const guest = {name: 'Gus', email: 'gus@sandbox.test', phone: '+56911112222'};
  const {headers} = await authService.createGuestUser({user: guest, address: {}});
  authService.setGuestToken(headers!['x-guest-token']!);
};

const nameOf = ({routes, index}: NavigatorState): string => {
  const {name, state} = routes[index]!;
  return state ? `${name} > ${nameOf(state)}` : name;
};

/** The open screens, the lowest first, each with its shown tab. */
export const getOpenScreens = (root: NavigatorState): string[] => {
  const state = root.routes[0]!.state!;
  return state.routes.map((_route, index) => nameOf({...state, index}));
};
