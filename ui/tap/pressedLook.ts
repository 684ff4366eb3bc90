import type { ViewStyle } from 'react-native';

/** How what is pressed looks. Checkboxes and the browser's alerts have a look of their own. */
export const pressedLook: ViewStyle = { opacity: 0.7 };
