import type { TextStyle } from 'react-native';

/** Breaks a text between its phrases. Phones have no such way. */
export const phraseBreaks: TextStyle = {};
