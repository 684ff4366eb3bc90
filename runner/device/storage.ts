import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './contracts/storage';
import { createStorage } from './createStorage';

export type * from './contracts/storage';

export const storage: KeyValueStorage = createStorage({
  read: key => AsyncStorage.getItem(key),
  write: (key, text) => AsyncStorage.setItem(key, text),
  remove: key => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
});
