import type {SecureStorage} from './secureStorage.types';
import {storage} from './storage';

/** A browser has no safer place than its ordinary storage. */
export const secureStorage: SecureStorage = storage;
