/** Whether the text has the form of an e-mail address; only a mail to it tells whether it exists. */
export const isEmailAddress = (text: string): boolean => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
