import { createContext, use } from 'react';
import { Text, type TextProps } from 'react-native';

const Font = createContext<string | undefined>(undefined);

/** The font of a payment form, which the app chooses. */
export const FontOfWords = Font.Provider;

export const useFontOfWords = () => use(Font);

/** Text in that font. */
export const Words = ({ style, ...props }: TextProps) => (
  <Text {...props} style={[{ fontFamily: useFontOfWords() }, style]} />
);
