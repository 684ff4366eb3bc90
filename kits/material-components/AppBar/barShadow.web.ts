import type { ViewStyle } from 'react-native';

export const barShadow: Pick<ViewStyle, 'boxShadow'> = { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.3)' };
