import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './contracts/storage';
import { secureStorageOver } from './createStorage';

export const secureStorage: SecureStorage = secureStorageOver({
  read: key => SecureStore.getItemAsync(key),
  write: (key, text) => SecureStore.setItemAsync(key, text),
  remove: key => SecureStore.deleteItemAsync(key),
});
