import { Platform } from 'react-native';
import { brand, platformApiLevel, totalMemory } from 'expo-device';
import type { DeviceFacts } from './contracts/deviceFacts';
import { deviceId } from './deviceId';

export type * from './contracts/deviceFacts';

export const deviceFacts: DeviceFacts = {
  platform: Platform.OS === 'ios' ? 'ios' : 'android',

  getAndroidDiagnosticInfo: async () => ({
    apiLevel: platformApiLevel ?? 0,
    deviceID: await deviceId(),
    brand,
    usedMemory: usedMemory(),
    totalMemory,
  }),

  isPWA: () => false,
  hasPreviewFrame: () => false,
};

/** What the app's own code holds; React Native offers it as some browsers do. */
function usedMemory(): number | null {
  const { memory } = performance as { memory?: { usedJSHeapSize?: number } };
  return memory?.usedJSHeapSize ?? null;
}
