import type { ViewStyle } from 'react-native';

/** On Android the bar lies flat on its screen. */
export const barShadow: Pick<ViewStyle, 'boxShadow'> = {};
