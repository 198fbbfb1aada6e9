import type {KeyedType, KeylessType, PlainAction} from './types';

/** Each type's name, with the key of the state that its actions change; null for none, or where each action names one. */
type Keys = Record<string, string | null>;

type ActionType<Type, Key> = Key extends string ? KeyedType<Key> : Type;

/** A slice's action types: those of requests also come as NAME_SUCCESS and NAME_FAILURE. */
type ActionTypes<Prefix extends `@@${string}`, Requests extends Keys, Plain extends Keys> = {
  [Name in keyof Requests & string as Name | `${Name}_SUCCESS` | `${Name}_FAILURE`]: ActionType<
    `${Prefix}/${Name}`,
    Requests[Name]
  >;
} & {[Name in keyof Plain & string]: ActionType<`${Prefix}/${Name}`, Plain[Name]>};

const keysOfTypes = new Map<string, string>();

/** The key of the state that actions of this type change. */
export const getKey = (type: string): string | undefined => keysOfTypes.get(type);

export const createActionTypes = <Prefix extends `@@${string}`, const Requests extends Keys, const Plain extends Keys>(
  prefix: Prefix,
  requests: Requests,
  plain: Plain,
): ActionTypes<Prefix, Requests, Plain> => {
  const withCompletions = Object.entries(requests).flatMap(([name, key]) =>
    [name, `${name}_SUCCESS`, `${name}_FAILURE`].map(each => [each, key] as const),
  );
  const types = [...withCompletions, ...Object.entries(plain)].map(([name, key]) => {
    const type = `${prefix}/${name}`;
    if (key) keysOfTypes.set(type, key);
    return [name, type];
  });
  return Object.fromEntries(types) as never;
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
  types: Record<string, KeyedType<keyof State & string> | KeylessType>,
  {handlers = {}, ignored = []}: SliceRules<State> = {},
) => {
  const known = new Set<string>(Object.values(types).filter(type => !ignored.includes(type)));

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
