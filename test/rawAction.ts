import type {PlainAction} from '@/store/types';

/** An action that skips the slice's type check, to put the store into a state without going through a flow. */
export const rawAction = (type: string, target: string, payload?: unknown) => ({type, target, payload}) as PlainAction;
