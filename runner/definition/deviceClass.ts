export type DeviceClass = 'mobile' | 'tablet' | 'desktop';
