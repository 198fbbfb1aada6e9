import type {PlainAction} from './types';

/** A slice's action types: those of requests also come as NAME_SUCCESS and NAME_FAILURE. */
type ActionTypes<Prefix extends string, Request extends string, Plain extends string> = {
  [Name in Request | `${Request}_SUCCESS` | `${Request}_FAILURE` | Plain]: `${Prefix}/${Name}`;
};

export const createActionTypes = <Prefix extends string, Request extends string, Plain extends string = never>(
  prefix: Prefix,
  requests: readonly Request[],
  plain: readonly Plain[] = [],
): ActionTypes<Prefix, Request, Plain> => {
  const names = [...requests.flatMap(name => [name, `${name}_SUCCESS`, `${name}_FAILURE`]), ...plain];
  return Object.fromEntries(names.map(name => [name, `${prefix}/${name}`])) as ActionTypes<Prefix, Request, Plain>;
};

/** A state whose keys have "Loading" and "Error" beside them, but for the silent ones. */
export type WithRequests<State, Silent extends keyof State = never> = State & {
  [Key in Exclude<keyof State, Silent> & string as `${Key}Loading`]: boolean;
} & {[Key in Exclude<keyof State, Silent> & string as `${Key}Error`]: unknown};

export const withRequests = <State extends object, Silent extends keyof State = never>(
  state: State,
  silent: readonly Silent[] = [],
): WithRequests<State, Silent> => {
  const flags = Object.keys(state)
    .filter(key => !silent.includes(key as Silent))
    .flatMap(key => [
      [`${key}Loading`, false],
      [`${key}Error`, null],
    ]);
  return {...state, ...Object.fromEntries(flags)} as WithRequests<State, Silent>;
};

type Handler<State> = (state: State, action: {type: string; target: string; payload: never}) => Partial<State>;

interface SliceRules<State> {
  /** Actions that change something else than their target. Each gives the changed keys. */
  handlers?: Record<string, Handler<State>>;
  /** Action types of the table that change nothing. */
  ignored?: readonly string[];
}

/**
 * The reducer that every slice shares. A request NAME sets its target's loading flag, NAME_SUCCESS stores the response and
 * clears flag and error, NAME_FAILURE keeps the old value and stores the error; a plain action stores its payload.
 */
export const createSliceReducer = <State extends object>(
  initialState: State,
  types: Record<string, string>,
  {handlers = {}, ignored = []}: SliceRules<State> = {},
) => {
  const known = new Set(Object.values(types).filter(type => !ignored.includes(type)));

  const change = ({type, target, payload}: PlainAction): object => {
    if (!target) return {};
    if (type.endsWith('_SUCCESS') && known.has(type.slice(0, -'_SUCCESS'.length))) {
      return {[target]: payload, [`${target}Loading`]: false, [`${target}Error`]: null};
    }
    if (type.endsWith('_FAILURE') && known.has(type.slice(0, -'_FAILURE'.length))) {
      return {[`${target}Error`]: payload, [`${target}Loading`]: false};
    }
    return known.has(`${type}_SUCCESS`) ? {[`${target}Loading`]: true} : {[target]: payload};
  };

  return (state: State | undefined = initialState, action: PlainAction): State => {
    const handler = handlers[action.type];
    if (handler) return {...state, ...handler(state, action as never)};
    return known.has(action.type) ? {...state, ...change(action)} : state;
  };
};
