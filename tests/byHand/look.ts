import { useWindowDimensions } from 'react-native';
import { runnerProps } from '../../kits/examples/runnerProps';

export const font =
  '"Noto Sans JP", "Noto Sans CJK JP", "Hiragino Sans", "Hiragino Kaku Gothic ProN", "Meiryo", "Yu Gothic", sans-serif';

/** What the component library expects of its surroundings. */
export function useSurroundings(): any {
  const { width, height } = useWindowDimensions();
  return { ...runnerProps, _screenWidth: width, _screenHeight: height };
}

export const buttonText = { text: { fontFamily: font, fontSize: 16, fontWeight: '600' } };
