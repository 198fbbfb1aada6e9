import type {Position} from './location.types';

/** Phones can't tell yet: no build asks for the location. */
export const getKnownPosition = async (): Promise<Position | null> => null;
