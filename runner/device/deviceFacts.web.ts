import type { DeviceFacts } from './contracts/deviceFacts';
import { deviceId } from './deviceId';
import { insets } from './insets';

export type * from './contracts/deviceFacts';

export const deviceFacts: DeviceFacts = {
  platform: 'web',
  pixelRatio: window.devicePixelRatio,
  hasDynamicIslandOrNotch: insets.read().top > 0,
  id: deviceId,
  getAndroidDiagnosticInfo: async () => null,

  isPWA: () =>
    window.matchMedia('(display-mode: standalone)').matches ||
    ('standalone' in navigator && navigator.standalone === true) ||
    document.referrer.includes('android-app://'),

  isMobileWeb: () => window.top === window.self,
};
