import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Insets } from './contracts/insets';

export type * from './contracts/insets';

export const insets: Insets = {
  read: () => ({
    top: initialWindowMetrics?.insets.top ?? 0,
    bottom: initialWindowMetrics?.insets.bottom ?? 0,
  }),
};
