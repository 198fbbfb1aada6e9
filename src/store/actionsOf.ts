import {getKey} from './slice';
import type {FetchingAction, KeyedType, KeylessType, PlainAction, Request, Target} from './types';

type KeyOf<State> = keyof State & string;

/** A service that needs an argument needs a payload. */
type PayloadRule<Payload> = undefined extends Payload ? unknown : {payload: unknown};

/** A response may have no body, so raw data is stored only where the target can hold that too. */
type SelectorRule<Data, Value> = [Data | null] extends [Value]
  ? unknown
  : {successSelector: unknown} | {injections: {withSuccess: unknown}};

type ValueOf<State, Type> = Type extends KeyedType<infer Key> ? State[Key & keyof State] : unknown;

interface ActionCreators<State> {
  /** Stores `payload` under the type's key. */
  set: <Key extends KeyOf<State>>(type: KeyedType<Key>, payload: State[NoInfer<Key>]) => PlainAction;
  /** For a type that has a handler in the reducer, which decides what `payload` does to the type's key. */
  update: (type: KeyedType<KeyOf<State>>, payload?: unknown) => PlainAction;
  /** For a type whose handler stores several keys at once. */
  merge: (type: KeylessType, values: Partial<State>) => PlainAction;
  /** For a type that resets the key that it is given. */
  clear: (type: KeylessType, key: KeyOf<State>) => PlainAction;
  /** Calls a service and stores what `successSelector` makes of its response under the type's key, if it has one. */
  fetching: <Payload, Data, Type extends KeyedType<KeyOf<State>> | KeylessType>(
    request: {type: Type} & Request<Payload, Data, NoInfer<ValueOf<State, Type>>> &
      NoInfer<PayloadRule<Payload> & SelectorRule<Data, ValueOf<State, Type>>>,
  ) => FetchingAction<Payload, Data>;
}

const create = (type: string, payload?: unknown): PlainAction => ({
  type,
  target: getKey(type) as Target,
  ...(payload !== undefined && {payload}),
});

/** The action creators of one slice: another slice's type, or a value that doesn't fit the type's key, doesn't compile. */
export const actionsOf = <State>(): ActionCreators<State> => ({
  set: create,
  update: create,
  merge: create,
  clear: (type, key) => ({type, target: key as string as Target}),
  fetching: request => ({...request, target: getKey(request.type)}) as never,
});
