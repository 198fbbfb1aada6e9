import type {FetchingAction, PlainAction, Request, Target} from './types';

type KeyOf<State> = keyof State & string;

/** A service that needs an argument needs a payload. */
type PayloadRule<Payload> = undefined extends Payload ? unknown : {payload: unknown};

/** A response may have no body, so raw data is stored only where the target can hold that too. */
type SelectorRule<Data, Value> = [Data | null] extends [Value]
  ? unknown
  : {successSelector: unknown} | {injections: {withSuccess: unknown}};

type ValueAt<State, Key> = [Key] extends [never] ? unknown : State[Key & keyof State];

interface ActionCreators<State> {
  /** Stores `payload` under `target`. */
  set: <Key extends KeyOf<State>>(type: string, target: Key, payload: State[Key]) => PlainAction;
  /** For a type that has a handler in the reducer, which decides what `payload` does to `target`. */
  update: (type: string, target: KeyOf<State>, payload?: unknown) => PlainAction;
  /** Calls a service and stores what `successSelector` makes of its response under `target`. */
  fetching: <Payload, Data, Key extends KeyOf<State> = never>(
    request: Request<Payload, Data, NoInfer<ValueAt<State, Key>>> & {target?: Key} & NoInfer<
        PayloadRule<Payload> & SelectorRule<Data, ValueAt<State, Key>>
      >,
  ) => FetchingAction<Payload, Data>;
}

const create = (type: string, target: string, payload?: unknown): PlainAction => ({
  type,
  target: target as Target,
  ...(payload !== undefined && {payload}),
});

/** The action creators of one slice: a misspelt key, or a value that doesn't fit its key, doesn't compile. */
export const actionsOf = <State>(): ActionCreators<State> => ({
  set: create,
  update: create,
  fetching: request => request as never,
});
