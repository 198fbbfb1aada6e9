import {actions, type NavPayloads} from './actions';
import {
  changeRoute,
  goBack,
  isShown,
  closeInStacks,
  findRoute,
  navigate,
  type NavigatorState,
  type NewKey,
  openNavigator,
  openRoute,
  pop,
  pushRoute,
  withParams,
} from './model';

export interface NavState extends NavigatorState {
  /** The root stack is in transition; price buttons ignore presses meanwhile. */
  isTransitioning: boolean;
  /** Counts the routes opened so far, to give the next one its key. */
  opened: number;
}

type NavAction = {[Type in keyof NavPayloads]: {type: Type; payload: NavPayloads[Type]}}[keyof NavPayloads];

const change = (state: NavigatorState, action: NavAction, newKey: NewKey): NavigatorState => {
  switch (action.type) {
    case actions.NAVIGATE:
      return navigate('Root', state, action.payload, newKey) ?? state;
    case actions.PUSH:
      return isShown(state, action.payload.key) ? pushRoute(state, action.payload.request, newKey) : state;
    case actions.BACK: {
      const {key, count} = action.payload;
      return key && !isShown(state, key) ? state : goBack(state, count);
    }
    case actions.RESET:
      return {index: 0, routes: [openRoute({routeName: 'MainStack', action: action.payload}, newKey)]};
    case actions.POP: {
      const {key, count} = action.payload;
      return key && !findRoute(state, key) ? state : pop(state, count);
    }
    case actions.POP_TO_TOP:
      return pop(state, Infinity);
    case actions.REPLACE:
      return changeRoute(state, action.payload.key, () => openRoute(action.payload.request, newKey));
    case actions.SET_PARAMS:
      return changeRoute(state, action.payload.key, route => withParams(route, action.payload.params));
    case actions.CLOSED:
      return closeInStacks(state, action.payload);
    case actions.RESTORE:
      return action.payload;
    default:
      return state;
  }
};

const shownKey = ({routes, index}: NavigatorState) => routes[index]!.key;

const createState = (): NavState => {
  let opened = 0;
  const state = openNavigator('Root', name => `${name}-${opened++}`);
  return {...state, isTransitioning: false, opened};
};

const nav = (state: NavState = createState(), action: {type: string}): NavState => {
  if (action.type === actions.END_TRANSITION) return state.isTransitioning ? {...state, isTransitioning: false} : state;

  let {opened} = state;
  const changed = change(state, action as NavAction, name => `${name}-${opened++}`);
  if (changed === state) return state;
  const {index, routes} = changed;
  return {index, routes, opened, isTransitioning: state.isTransitioning || shownKey(changed) !== shownKey(state)};
};

export default nav;
