import type { TextStyle } from 'react-native';

/** Breaks a text between its phrases instead of in the middle of a word. Long texts become ragged by it. */
export const phraseBreaks = { wordBreak: 'auto-phrase', lineBreak: 'strict' } as TextStyle;
