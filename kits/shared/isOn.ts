/** Some definitions hold a switch as text. */
export const isOn = (value: unknown): boolean => value === true || value === 'true';
