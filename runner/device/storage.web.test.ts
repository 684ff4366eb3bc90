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
