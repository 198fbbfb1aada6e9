interface ListAction {
  /** The list's key in the state. */
  target: string;
  /** Which field of an element is compared with `key`. */
  keyTarget: string;
  key: unknown;
  /** Which field of the element takes the payload. */
  arrayTarget: string;
  payload: unknown;
}

/** A reducer's handler that changes one field of the elements that the action names. */
export const onModifyArrayElement =
  () =>
  <State extends object>(state: State, action: object): Partial<State> => {
    const {target, keyTarget, key, arrayTarget, payload} = action as ListAction;
    const list = state[target as keyof State] as Record<string, unknown>[];
    const changed = list.map(element => (element[keyTarget] === key ? {...element, [arrayTarget]: payload} : element));
    return {[target]: changed} as Partial<State>;
  };
