import { secureStorage } from './secureStorage';
import { storage } from './storage';

test('texts stay under their keys, and a browser that refuses is answered, not thrown at', async () => {
  expect(await storage.read('a')).toBeNull();
  expect(await storage.write('a', 'あ')).toBe(true);
  expect(await secureStorage.write('SESSION_TOKEN-d1', 't')).toBe(true);
  expect([...(await storage.keys())].sort()).toEqual(['SESSION_TOKEN-d1', 'a']);
  expect(await storage.remove('a')).toBe(true);
  expect(await storage.read('a')).toBeNull();

  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const refuse = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse);
  jest.spyOn(Storage.prototype, 'getItem').mockImplementation(refuse);
  expect(await storage.write('a', 'b')).toBe(false);
  expect(await storage.read('SESSION_TOKEN-d1')).toBeNull();
});

test('what the server has kept of a log-in counts where the storage is empty, until the log-out', async () => {
  document.cookie = 'SESSION_TOKEN-d2=a.b-c';
  document.cookie = 'SESSION_TOKEN-d3=壊れた';
  jest.restoreAllMocks();
  localStorage.clear();
  expect(await storage.keys()).toEqual(['SESSION_TOKEN-d2']);
  expect(await secureStorage.read('SESSION_TOKEN-d2')).toBe('a.b-c');
  expect(await secureStorage.remove('SESSION_TOKEN-d2')).toBe(true);
  expect(await secureStorage.read('SESSION_TOKEN-d2')).toBeNull();
});
