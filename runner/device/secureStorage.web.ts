import type { SecureStorage } from './contracts/storage';
import { storage } from './storage';

/** A browser has no safer place than its own storage. */
export const secureStorage: SecureStorage = storage;
