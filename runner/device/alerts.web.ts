import { raiseAlert } from './alertQueue';
import type { Alerts } from './contracts/alerts';

export type * from './contracts/alerts';

/** React Native's own alert does nothing in the browser: these are drawn by `AlertHost`. */
export const alerts: Alerts = {
  async show({ title, message, button = 'OK' }) {
    await raiseAlert({ title, message, buttons: [button] });
  },

  async choose({ title, message, choices }) {
    const pressed = await raiseAlert({ title, message, buttons: choices.map(({ label }) => label) });
    return pressed === null ? null : (choices[pressed]?.choice ?? null);
  },
};
