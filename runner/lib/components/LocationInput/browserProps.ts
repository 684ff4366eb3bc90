/*
 * What only the browser needs. On a phone, a tap elsewhere leaves the field its focus.
 */

export const keepFocus: object = {};
export const choices: object = { role: 'list' };
export const withoutOutline: object = {};
