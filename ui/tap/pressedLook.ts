import type { ViewStyle } from 'react-native';

/** How everything that can be tapped looks while a finger is on it. */
export const pressedLook: ViewStyle = { opacity: 0.7 };
