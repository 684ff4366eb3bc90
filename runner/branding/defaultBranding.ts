import type { Branding } from '../definition/app';

const font = { family: 'sans-serif' };

/** What an app without a branding of its own looks like. */
export const defaultBranding: Branding = {
  text: '#222222',
  primary: '#1f6feb',
  secondary: '#222222',
  background: '#ffffff',
  fonts: { body: font, heading: font },
};
