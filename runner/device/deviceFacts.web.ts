import type { DeviceFacts } from './contracts/deviceFacts';

export type * from './contracts/deviceFacts';

export const deviceFacts: DeviceFacts = {
  platform: 'web',
  getAndroidDiagnosticInfo: async () => null,

  isPWA: () =>
    window.matchMedia('(display-mode: standalone)').matches ||
    ('standalone' in navigator && navigator.standalone === true) ||
    document.referrer.includes('android-app://'),

  hasPreviewFrame: () => document.getElementById('responsive-preview-frame') !== null,
};
