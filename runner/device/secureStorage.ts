import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './contracts/storage';
import { createSecureStorage } from './createStorage';

export const secureStorage: SecureStorage = createSecureStorage({
  read: key => SecureStore.getItemAsync(key),
  write: (key, text) => SecureStore.setItemAsync(key, text),
  remove: key => SecureStore.deleteItemAsync(key),
});
