import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  readonly translucentColor: string;
  readonly containerStyles: ViewStyle;
  readonly blurViewStyle: ViewStyle;
  readonly children: ReactNode;
}

/** A bar through which its screen shines. */
export function BlurAndroid({ translucentColor, containerStyles, blurViewStyle, children }: Props) {
  return (
    <>
      <BlurView
        tint="light"
        intensity={50}
        style={[styles.blur, { backgroundColor: translucentColor }, blurViewStyle]}
      />
      <View style={[containerStyles, styles.clear]}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({
  blur: { position: 'absolute', top: 0, left: 0, right: 0, height: 106, paddingTop: 50, marginTop: -30 },
  clear: { backgroundColor: '#FFFFFF00' },
});
