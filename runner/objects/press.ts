/** What a person does to a button here. */
export const PRESS = 'Tap';
